# Midnight leads the hero back to the foot of the tower while he stands before a fight higher up.
hero level 60
hero VIP_level 3
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/start
wait 3
shown CampaignInfoFrame
server G2C_DAILY_RECORD {"currentFloor": 4, "jumpFloor": 1, "resets": 1}
server G2C_DAILY_ENTER_FLOOR {"currentFloor": 5}
server G2C_DAILY_RECORD {"currentFloor": 0, "jumpFloor": 1, "resets": 1}
wait 0.5
hidden CampaignInfoFrame
hidden SkyTowerMapFrame
wait 4
press SkyTowerFrame/restart
tip SKYTOWER_FLOOR_ONE
