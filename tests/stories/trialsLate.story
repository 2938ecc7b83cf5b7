# Nobody is taken along into the brave trials without being asked, and whoever fights is asked after his battle.
hero level 55
passed 1080
game
player Anna
hero level 55
passed 1080
game
player Rowan
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
press TeamMemberFrame/return
wait 0.5
player Anna
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Rowan/join
player Rowan
question TEAM_APPLIED "Anna"
press ConfirmFrame/ok
wait 0.5
press SkyTowerFrame/return
wait 0.5
player Anna
press SkyTowerFrame/return
wait 0.5
fight 1001
player Rowan
press SecondMenuFrame/braveTrials
wait 0.5
press BraveTrialsBeforeFrame/check1
press BraveTrialsBeforeFrame/team_btn
wait 0.5
hidden BraveTrialsMainFrame/row2
player Anna
fought
wait 1
question BRAVETRIALS_CALL "Rowan" 1
press ConfirmFrame/ok
wait 0.5
text BraveTrialsMainFrame/row2/step BRAVETRIALS_TXT15 1
player Rowan
tip RESULT_BRAVE_TOGETHER "Anna"
text BraveTrialsMainFrame/row2/step BRAVETRIALS_TXT15 1
