# A climb by itself that the captain has ended stays so when his friend is ready after all.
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
press SkyTowerFrame/autoStartBtn
wait 4
question TEAM_GO_ON "Anna"
back
tip SKYTOWER_CONTENT1
player Anna
question TEAM_CALL1
press ConfirmFrame/ok
player Rowan
wait 1
text TeamMemberFrame/ready2 TEAM_IS_READY
wait 7
hidden FightFrame
shown TeamMemberFrame

# He climbs after all, and goes ahead as soon as she is ready, though he has tapped beside the question meanwhile.
player Anna
press TeamMemberFrame/start_btn
player Rowan
wait 1
press TeamMemberFrame/return
wait 0.5
press SkyTowerFrame/autoStartBtn
wait 4
question TEAM_GO_ON "Anna"
tap 30 900
player Anna
press TeamMemberFrame/start_btn
player Rowan
wait 7
shown FightFrame
