# The daily draw is free. It waits until the next one opens.
item 40377 1
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/luck
wait 0.5
press "LuckGamesFrame/Daily draw/play"
wait 0.6
press DailyLotteryFrame/btn_lotto
sent C2G_DAILY_LOTTERY_LOTTERY
wait 1
# whoever rises while the light runs sees it run on
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "3"}]}
ready DailyLotteryFrame/btn_lotto
wait 6
sent C2G_LUCK_READ
press TimeBoxShowTipsFrame/close_btn
wait 0.4
grey DailyLotteryFrame/btn_lotto
press DailyLotteryFrame/return
wait 0.4

# A golden egg takes a hammer and diamonds, and gives diamonds back.
time 172800
wait 1.2
press "LuckGamesFrame/Golden eggs/play"
wait 0.6
shown ZaJinDanFrame/time
press ZaJinDanFrame/egg2event
question ZA_JIN_DAN_QUE_REN 2 50
press ConfirmFrame/ok
sent C2G_GOLDEN_EGGS_GET_DATA {"pos": 2}
wait 1
# a new hour takes back questions about prices, and not what the egg held
time 3600
wait 1.2
sent C2G_LUCK_READ
press ConfirmFrame/ok
wait 0.3
press ZaJinDanFrame/egg1event
tip ZA_JIN_DAN_CHUI_ZI_BU_ZU
press ZaJinDanFrame/return
wait 0.4

# A lucky box shakes before it shows what was in it, and nobody leaves before.
time 86400
wait 1.2
press "LuckGamesFrame/Lucky boxes/play"
wait 0.6
press AppiontLotteryFrame/open
question APPOINT_LOTTERY_TXT9 6
press ConfirmFrame/ok
wait 0.5
press AppiontLotteryFrame/return
wait 1
sent C2G_LUCK_READ
press TimeBoxShowTipsFrame/close_btn
wait 0.4
press AppiontLotteryFrame/return
wait 0.4

# Chests tell what they may hold, and the light stops at one as good as the piece.
time 345600
wait 1.2
press "LuckGamesFrame/Wheel of gear/play"
wait 0.6
press EquipLottoFrame/image7
wait 0.4
press EquipLottoTipsFrame/close_btn
wait 0.4
press EquipLottoFrame/btn_lotto
press ConfirmFrame/ok
wait 0.5
back
wait 5
sent C2G_LUCK_READ
press EquipLottoShowEquipTipsFrame/equipimage
wait 0.4
shown ItemHintFrame
back
wait 0.4
press EquipLottoShowEquipTipsFrame/close_btn
wait 0.4
press EquipLottoFrame/btn_lotto_ten
press ConfirmFrame/ok
wait 3
sent C2G_LUCK_READ
press LottoTenTimesPriceFrame/close_btn
# another server may tell of more than ten: the tenth stands last
server G2C_LOTTERY_EQUIP {"ltype": 2, "EquipLottoTable": [{"entry": 3001}, {"entry": 1003}, {"entry": 1104}, {"entry": 3001}, {"entry": 1003}, {"entry": 1104}, {"entry": 3001}, {"entry": 1003}, {"entry": 1104}, {"entry": 3002}, {"entry": 1002}]}
wait 2
place LottoTenTimesPriceFrame/row10/number 54 566
press LottoTenTimesPriceFrame/close_btn

# Whoever still looks at it when it ends is asked for no price any more.
time 345600
wait 1.2
grey EquipLottoFrame/btn_lotto_ten
press EquipLottoFrame/btn_lotto
tip RESULT_LUCK_OVER
