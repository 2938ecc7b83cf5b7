# At the spring equinox, cloth becomes kites. It is won in a game of pairs, which may also be lost.
festival spring
item 40323 5
game
wait 1.2
shown MainMenuPushFrame1/spring_push_bg/btnTips
press MainMenuPushFrame1/spring_push_bg
wait 0.3
text ChunFenFrame/left CHUNFEN_TIPS17 "3/3"
ready ChunFenFrame/make
press ChunFenFrame/make
wait 0.3
text ChunFenFrame/left CHUNFEN_TIPS17 "2/3"
grey ChunFenFrame/make
press ChunFenFrame/make
tip CHUNFEN_TIPS18
sent nothing
press ChunFenFrame/play
wait 0.3
press ChunFenHouseFrame/start
wait 0.3
shown ChunFenHouseFrame/card1_bg
press ChunFenHouseFrame/card1_bg
shown ChunFenHouseFrame/face1
press ChunFenHouseFrame/card2_bg
wait 1
hidden ChunFenHouseFrame/heart1
# a VIP level that comes meanwhile does not end it
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "9"}]}
shown ChunFenHouseFrame/card1_bg
# whoever leaves has lost, unless he thinks better of it
press ChunFenHouseFrame/return
question CHUNFEN_TIPS20
press ConfirmFrame/cancel
wait 0.3
wait 60
sent C2G_SPRING_EQUINOX_CARD_RES {"result": 0}
shown ChunFenHouseFrame/start
text ChunFenHouseFrame/left CHUNFEN_TIPS12 2
grey ChunFenHouseFrame/start
press ChunFenHouseFrame/start
tip CHUNFEN_TIPS16
sent nothing
time 600
wait 1
ready ChunFenHouseFrame/start
press ChunFenHouseFrame/start
wait 0.3
press ChunFenHouseFrame/return
press ConfirmFrame/ok
sent C2G_SPRING_EQUINOX_CARD_RES {"result": 0}
hidden ChunFenHouseFrame
# a game that the connection has cut short was played
time 600
press ChunFenFrame/play
wait 0.3
press ChunFenHouseFrame/start
wait 0.3
press ChunFenHouseFrame/card1_bg
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 1.2
press MainMenuPushFrame1/spring_push_bg
wait 0.3
press ChunFenFrame/play
wait 0.3
text ChunFenHouseFrame/left CHUNFEN_TIPS12 0
grey ChunFenHouseFrame/start
press ChunFenHouseFrame/start
tip CHUNFEN_TIPS21
