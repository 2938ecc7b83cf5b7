# Whoever has no attempt at the boss left hears that he can stay, and his friend's victory is his, too.
game
player Anna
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
wait 1
text BraveTrialsMainFrame/row2/step BRAVETRIALS_TXT15 1
# both have come to the boss, where Rowan has fought already
keeps braveTrials {"run": {"setp": 20, "count": 1, "point": 100, "bossCount": 3, "hardnum": 1, "currentevent": "ready"}}
press BraveTrialsMainFrame/go
wait 1
player Rowan
keeps braveTrials {"run": {"setp": 20, "count": 1, "point": 60, "bossCount": 0, "hardnum": 1, "currentevent": "ready"}}
press BraveTrialsMainFrame/go
wait 0.5
tip "No attempts left. Leave, or stay while friends fight on: if they win, so do you."
player Anna
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
player Rowan
tip RESULT_BRAVE_POINTS 160
