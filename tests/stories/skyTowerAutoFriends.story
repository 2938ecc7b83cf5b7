# A captain who climbs by itself waits for a friend who takes her time, and then goes on with her without another word.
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
tip TEAM_WAIT_FOR_ALL
wait 20
shown TeamMemberFrame
player Anna
question TEAM_CALL1
press ConfirmFrame/ok
wait 6
shown FightFrame
player Rowan
shown FightFrame
wait 45
sent C2G_DAILY_ENTER_FLOOR {}
