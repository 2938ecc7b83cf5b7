# Who has said no to the captain is not asked again on the way into the nation war, and on the way back.
hero level 60
passed 1080
game
player Anna
hero level 60
passed 1080
game
player Rowan
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/create
wait 0.6
press TeamMemberFrame/return
wait 0.3
player Anna
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/Rowan/join
player Rowan
press ConfirmFrame/ok
wait 0.5
press RuinZoneFrame/return
wait 0.5
press SecondMenuFrame/braveTrials
wait 0.5
press BraveTrialsBeforeFrame/check1
press BraveTrialsBeforeFrame/team_btn
wait 0.5
player Anna
question BRAVETRIALS_CALL "Rowan" 1
press ConfirmFrame/cancel
wait 0.5
press RuinZoneFrame/return
wait 0.5
press SecondMenuFrame/nationWar
wait 0.5
press NatiomWarActivityFrame/enter
wait 4
hidden ConfirmFrame
press NationWarMainFrame/return
wait 0.5
press ConfirmFrame/ok
wait 4
shown NatiomWarActivityFrame
hidden ConfirmFrame
