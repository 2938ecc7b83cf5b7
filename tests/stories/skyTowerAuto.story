# The climb goes on by itself, floor after floor, until the player touches something else in the tower.
hero level 60
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/autoStartBtn
tip SKYTOWER_CONTENT 3
wait 1.1
tip SKYTOWER_CONTENT 2
press SkyTowerFrame/renkWnd
tip SKYTOWER_CONTENT1
wait 0.6
press SkyTowerRankFrame/return
wait 4
hidden SkyTowerMapFrame
press SkyTowerFrame/autoStartBtn
wait 1
back
wait 0.5
hidden SkyTowerFrame
wait 7
tap 320 500
wait 45
sent C2G_DAILY_ENTER_FLOOR {}
