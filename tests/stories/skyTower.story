# Up the sky tower: who guards a floor waits in its hall, a won one leads on, and a lost one can be fought again.
hero level 60
hero VIP_level 3
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/title_1
grey SkyTowerFrame/restart
press SkyTowerFrame/restart
tip SKYTOWER_FLOOR_ONE
press SkyTowerFrame/fastBtn
tip SKYTOWER_FAST_JUMP_TIPS 12

# Nothing can be touched on the way in, but it does not look shut.
press SkyTowerFrame/start
sent C2G_DAILY_ENTER_FLOOR {"index": 6}
wait 0.3
ready SkyTowerFrame/start
tap 119 791
sent nothing
wait 2.7
text CampaignInfoFrame/title SKYTOWER_FLOOR_TEST 1
grey CampaignInfoFrame/video
press CampaignInfoFrame/video
tip NO_VIDEO_OF_TOWER
press CampaignInfoFrame/return
wait 0.5
shown SkyTowerMapFrame/cur_layer
tap 390 490
wait 2
press CampaignInfoFrame/fight
wait 2
shown SkyTowerTimerFrame/time_bar
# a notice moves the battle's clock down, and this one stays below it
notice "The dragon wakes."
place FightTimeFrame 0 55
place SkyTowerTimerFrame 102 118
wait 90
hidden SkyTowerTimerFrame
press FightPrizeFrame/return
wait 3
hidden CampaignInfoFrame
wait 6

press SkyTowerFrame/start
wait 3
press CampaignInfoFrame/return
wait 0.5
press SkyTowerMapFrame/return
wait 2.5
hidden SkyTowerMapFrame
ready SkyTowerFrame/restart
press SkyTowerFrame/restart
question TOWER_RESET_CONFIRM
press ConfirmFrame/ok
wait 0.3
ready SkyTowerFrame/restart
press SkyTowerFrame/restart
question SKYTOWER_VIP_COUNT 6
press ConfirmFrame/cancel
wait 0.3
# nobody can start over more often than that
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "12"}]}
grey SkyTowerFrame/restart
press SkyTowerFrame/restart
tip SKYTOWER_VIP_COUNT1
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "3"}]}

press SkyTowerFrame/renkWnd
wait 0.5
press SkyTowerRankFrame/next_btn
wait 0.5
swipe 500 500 100 500
wait 0.5
grey SkyTowerRankFrame/next_btn
# another server may know more classes than there are pages
server G2C_SKYTOWER_TOP_RANK {"enemyList": [{}, {}, {}, {}]}
shown SkyTowerRankFrame/dot4
press SkyTowerRankFrame/return
wait 0.5
press SkyTowerFrame/tips_bg
wait 0.5
grey SkyTowerServerPrizeFrame/row1/get
press SkyTowerServerPrizeFrame/checkBox2
wait 0.3
shown SkyTowerServerPrizeFrame/row1/head
press SkyTowerServerPrizeFrame/return
wait 0.5

# A reward says that it waits, and no floor is above the last.
text SkyTowerFrame/tips "Next reward: floor 5"
server G2C_EXCITE_DATA {"exciteType": "singletower", "exciteData": [{"index": 1, "status": 1}]}
text SkyTowerFrame/tips SKYTOWER_FLOOR_GET_PRIZE 10
text SkyTowerFrame/cur_layer_title TOWER_CURRENT_LAYER
server G2C_DAILY_RECORD {"currentFloor": 60, "jumpFloor": 1}
text SkyTowerFrame/cur_layer_title SKYTOWER_TOP
grey SkyTowerFrame/start
press SkyTowerFrame/start
tip SKYTOWER_MORE_FLOOR_NO_OPEN
press SkyTowerFrame/team
wait 0.5
shown TeamFrame
