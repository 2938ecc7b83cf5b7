# The gifts for coming back: today's prize, the month card, a fund, a card, and a code.
hero VIP_level 3
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/welfar
wait 0.8
press WelfareGetFrame/take1
sent C2G_QIANDAO_AWARD {"Date1": 1}
shown WelfareGetFrame/stamp1
# a day that is over says nothing
press WelfareGetFrame/over1
sent nothing
press WelfareGetFrame/sign_rich
wait 0.3
press WelfareGetFrame/take1
tip REACH_GOLD_CAN_GET 60
# the red dot leads to the prize that waits
press WelfareGetFrame/return
wait 0.8
server G2C_VIP_SING_IN_DATA {"curDayIndex": 1, "isGet": 1, "curCanGet": 1}
press SecondMenuFrame/welfar
wait 0.8
shown WelfareGetFrame/sign_rich/btnTips
press WelfareGetFrame/sign_rich
wait 0.3
text WelfareGetFrame/vip_tips REACH_GOLD_CAN_GET2 60
press WelfareGetFrame/buy_btn
wait 0.3
text WelfareGetFrame/days_left "30d paid for"
press WelfareGetFrame/get_btn
wait 0.3
grey WelfareGetFrame/get_btn

press WelfareGetFrame/InvestmentWindow
wait 0.3
press WelfareGetFrame/row1/invest
question INVEST_CONFIRM 500
press ConfirmFrame/ok
wait 0.3
press WelfareGetFrame/row1/invest
sent C2G_ROLE_LEVEL_FUND_REWARD {"investment": 500}
wait 0.3
grey WelfareGetFrame/row1/invest

# A second touch on the cards pays for no second draw.
press WelfareGetFrame/DivinationWindow
wait 0.3
press WelfareGetFrame/start
question CONSUME_FANKAIKAPAI
press ConfirmFrame/ok
grey WelfareGetFrame/start
wait 0.3
# nor does a back tell what lay open
tap 320 380
hidden ItemHintFrame
wait 1.1
tap 120 300
sent C2G_DAYLOTTERY_CLICK {}
tap 320 340
sent nothing
wait 0.3
hidden WelfareGetFrame/back1
# Midnight brings new ones.
time 86400
wait 0.5
sent C2G_DAYLOTTERY_SELECT {}

press WelfareGetFrame/ExchangeCodeWindow
wait 0.6
# the strip has moved on: the tab for codes stood half behind the arrow
place WelfareGetFrame/ExchangeCodeWindow 471 72
shown WelfareGetFrame/way1
type WelfareGetFrame/qudaoma_edit "short"
keyboard 600
keyboard away
tip INPUT_ERR_INFO_LEN
text WelfareGetFrame/qudaoma_edit ""
type WelfareGetFrame/qudaoma_edit "WELCOMETOTHESIX6"
keyboard 600
keyboard away
text WelfareGetFrame/qudaoma_edit "WELC-OMET-OTHE-SIX6"
press WelfareGetFrame/ExchangeCodeWindow_page/get_btn
sent C2G_PLAT_FORM_CODE {"CDKey": "WELCOMETOTHESIX6"}

# Whoever turns to the calendar for buyers before today's prize has come is led back to that prize.
press WelfareGetFrame/EverydayWindow
wait 0.3
press WelfareGetFrame/sign_common
slow 1
press WelfareGetFrame/take2
press WelfareGetFrame/sign_rich
wait 2.5
hidden WelfareGetFrame/vip_tips
