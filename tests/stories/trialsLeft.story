# Who has left the brave trials does not stand on the board of his friends any more.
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
press ConfirmFrame/ok
wait 0.5
press SkyTowerFrame/return
wait 0.5
player Anna
press SkyTowerFrame/return
wait 0.5
player Rowan
press SecondMenuFrame/braveTrials
wait 0.5
press BraveTrialsBeforeFrame/check1
press BraveTrialsBeforeFrame/team_btn
wait 0.5
player Anna
press ConfirmFrame/ok
wait 0.5
player Rowan
text BraveTrialsMainFrame/row2/step BRAVETRIALS_TXT15 1
# a broken connection is no farewell
player Anna
server gone
player Rowan
press BraveTrialsMainFrame/go
wait 1
text BraveTrialsMainFrame/row2/step BRAVETRIALS_TXT15 1
player Anna
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 1
question BRAVETRIALS_CALL "Rowan" 1
press ConfirmFrame/ok
wait 0.5
press BraveTrialsMainFrame/return
press ConfirmFrame/ok
wait 0.5
# whoever has left stays in view as far as he has come
player Rowan
text BraveTrialsMainFrame/row2/step BRAVETRIALS_TXT15 1
