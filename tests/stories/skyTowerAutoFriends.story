# A captain climbs by itself as soon as his friend is ready, and then goes on with her without another word.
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
press SkyTowerFrame/autoStartBtn
wait 4
question TEAM_GO_ON "Anna"
press ConfirmFrame/cancel
player Anna
question TEAM_CALL1
press ConfirmFrame/ok
player Rowan
press TeamMemberFrame/return
wait 0.3
press SkyTowerFrame/autoStartBtn
wait 7
shown FightFrame
player Anna
shown FightFrame
player Rowan
wait 45
sent C2G_DAILY_ENTER_FLOOR {}
