# Who says no stays behind: the others fight without him and without his pets. For the next fight he may think again.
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
press RuinZoneFrame/team
wait 0.6
press RuinZoneHouseFrame/touch
wait 0.3
shown TeamMemberFrame/pets2
player Anna
question TEAM_CALL3
press ConfirmFrame/cancel
wait 0.3
player Rowan
tip RESULT_TEAM_STAYS "Anna"
text TeamMemberFrame/ready2 TEAM_STAYS_BEHIND
press TeamMemberFrame/start_btn
wait 2
shown FightFrame
fought
wait 1
# Anna is not asked at each fight, and finds her way by herself
player Anna
hidden ConfirmFrame
press RuinZoneFrame/return
wait 0.3
press SecondMenuFrame/team
wait 0.5
text TeamMemberFrame/start_btn TEAM_READY
press TeamMemberFrame/start_btn
player Rowan
press RuinZoneHouseFrame/touch
wait 0.3
wait 0.5
text TeamMemberFrame/ready2 TEAM_IS_READY
press TeamMemberFrame/start_btn
wait 2
shown FightFrame
player Anna
shown FightFrame
