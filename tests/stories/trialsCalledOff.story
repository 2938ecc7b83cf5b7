# A captain leaves the brave trials again before his friend has answered: she is not led there alone.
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
question BRAVETRIALS_CALL "Rowan" 1
player Rowan
press BraveTrialsMainFrame/return
press ConfirmFrame/ok
wait 1
player Anna
hidden ConfirmFrame
# through the next door Rowan asks Anna anew, and she may take her time
player Rowan
press BraveTrialsBeforeFrame/check2
press BraveTrialsBeforeFrame/team_btn
wait 0.5
player Anna
question BRAVETRIALS_CALL "Rowan" 2
press ConfirmFrame/ok
wait 0.5
text BraveTrialsMainFrame/row2/step BRAVETRIALS_TXT15 1
player Rowan
tip RESULT_BRAVE_TOGETHER "Anna"
hidden ConfirmFrame
