# A friend who first says no comes after his captain all the same: the entry asks for no door when that one has chosen.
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
player Rowan
press SecondMenuFrame/braveTrials
wait 0.5
press BraveTrialsBeforeFrame/check2
press BraveTrialsBeforeFrame/team_btn
wait 0.5
player Anna
question BRAVETRIALS_CALL "Rowan" 2
press ConfirmFrame/cancel
wait 0.5
press SecondMenuFrame/braveTrials
wait 0.5
ready BraveTrialsBeforeFrame/team_btn
press BraveTrialsBeforeFrame/team_btn
sent C2G_DRAGON_QUEST_TEAM_SELECT {"index": 0}
wait 0.5
text BraveTrialsMainFrame/row2/step BRAVETRIALS_TXT15 1
player Rowan
tip RESULT_BRAVE_TOGETHER "Anna"
