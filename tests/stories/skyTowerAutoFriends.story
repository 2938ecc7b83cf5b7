# Whoever climbs by itself may set out without a friend who is not ready yet. From the next floor on she is with him,
# without another word.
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
press SkyTowerFrame/autoStartBtn
wait 4
question TEAM_GO_ON "Anna"
press ConfirmFrame/cancel
tip SKYTOWER_CONTENT1
press TeamMemberFrame/return
press SkyTowerFrame/autoStartBtn
wait 4
question TEAM_GO_ON "Anna"
press ConfirmFrame/ok
wait 5
shown FightFrame
player Anna
question TEAM_CALL1
press ConfirmFrame/ok
player Rowan
wait 18
player Anna
shown FightFrame
# Anna may take her time on the way home, and then Rowan climbs on
wait 18
press TeamMemberFrame/return
wait 1.3
press SkyTowerFrame/return
wait 4
hidden FightFrame
question TEAM_STAY_BEHIND
press ConfirmFrame/ok
wait 0.5
hidden SkyTowerFrame
player Rowan
wait 7
shown FightFrame
