# The hero signs up for the tournament without his best pets, bets on the favourite, and is out after his first match.
pet 138 20
pet 136 5
pet 122 5
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 300 700 300 400
wait 1
press "OrdinaryActivityFrame/Tournament/go_btn"
sent C2G_WUDOU_QUERY_STAGE {}
wait 1
press ActivityFrame/ranks
wait 0.5
text "WarfarePreRankFrame/row1/title" WARFARE_GUANJUN
press WarfarePreRankFrame/return
wait 0.5
press ActivityFrame/videos
wait 0.5
press WarfarePreVideoFrame/row1/watch
wait 3
shown FightFrame
peace
wait 2
press WarfarePreVideoFrame/return
wait 0.5
press ActivityFrame/shop
wait 0.5
text "WarfareExchangeFrame/count_num" "0"
press WarfareExchangeFrame/return
wait 0.5
time 5000
wait 2
press ActivityFrame/solo_mode
wait 0.8
press WarfareFrame/attend
wait 0.5
text WarfareFrame/attend WARFARE_QUXIAOCANSAI
press WarfareFrame/attend
press ConfirmFrame/ok
wait 0.5
text WarfareFrame/attend WARFARE_BAOMINGCANSAI
press WarfareFrame/attend
wait 0.5
press WarfareFrame/attend_player
wait 0.5
shown WarfareRegRankFrame/Rowan
press WarfareRegRankFrame/return
wait 0.5

# Sign-up is over, and bets are open.
time 591300
wait 2
grey WarfareFrame/enter
press WarfareFrame/bet
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "19999"}]}
grey "WarfareBetFrame/row1/bet"
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "20000"}]}
ready "WarfareBetFrame/row1/bet"
press "WarfareBetFrame/row1/bet"
wait 0.5
text "WarfareBetFrame/row1/bet" WARFARE_YIYAZHU
grey "WarfareBetFrame/row2/bet"
press "WarfareBetFrame/row2/bet"
tip "You have already placed your bet."
press WarfareBetFrame/return
wait 0.5

# The door of the arena opens. Each game begins when its time has come.
time 476
wait 3
grey WarfareFrame/bet
slow 0.5
press WarfareFrame/enter
wait 0.1
shown WarfareOpenFrame
wait 0.3
back
wait 0.4
shown MsgWaitingFrame
slow 0
wait 3
text EmbattleFrame/time "Time left: 00:00:24"
press "EmbattleFrame/Ash Fox"
wait 0.4
press "EmbattleFrame/Opal Serpent"
wait 0.4
press EmbattleFrame/sure_btn
wait 1
sent C2G_WUDOU_SET_READY {"queue": [{"place": 1}]}
shown WarfareHouseFrame
back
tip STAY_HOLDS
wait 125
text WarfareAccountFrame/upper_name "Rowan"
press WarfareAccountFrame/return
wait 1
tip WARFARE_YIBEITAOTAI
hidden WarfareHouseFrame
wait 60
