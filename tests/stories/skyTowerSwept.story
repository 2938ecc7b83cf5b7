# Before midnight the tower is being swept: a captain hears it before he calls his friends, and not when all are ready.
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
wait 0.5
player Rowan
press ConfirmFrame/ok
wait 0.5
player Anna
press SkyTowerFrame/return
player Rowan
online 6180
press SkyTowerFrame/start
tip SKYTOWER_RESET_TIPS
press SkyTowerFrame/team
wait 0.5
hidden TeamMemberFrame/start_btn
press TeamMemberFrame/return
wait 0.3
press SkyTowerFrame/autoStartBtn
tip SKYTOWER_CONTENT 3
wait 4
tip SKYTOWER_RESET_TIPS
press TeamMemberFrame/return
wait 0.3
player Anna
hidden ConfirmFrame
player Rowan
online 240
press SkyTowerFrame/team
wait 0.5
shown TeamMemberFrame
player Anna
question TEAM_CALL1
