# What is known to refuse is grey, and still tells why.
hero level 60
hero VIP_level 0
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/welfar
wait 0.8
press WelfareGetFrame/InvestmentWindow
wait 0.3
grey WelfareGetFrame/row1/invest
press WelfareGetFrame/row1/invest
tip VIP_LEVEL_TOO_LOW
press WelfareGetFrame/DivinationWindow
wait 0.3
grey WelfareGetFrame/start
press WelfareGetFrame/start
tip DIVINATION_HIMI5
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "12"}]}
ready WelfareGetFrame/start
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "0"}]}
press WelfareGetFrame/ExchangeCodeWindow
wait 0.3
grey WelfareGetFrame/activate_btn
type WelfareGetFrame/yaoqingma_edit "900002"
press WelfareGetFrame/activate_btn
tip YAOQINGMACUOWU2
sent nothing
press WelfareGetFrame/return
wait 0.8
# the dead field opens while he looks on
time 332185
open AbsoZoneFrame
wait 2
grey AbsoZoneFrame/enter
press AbsoZoneFrame/enter
tip HUODONG_LABEL5
wait 16
ready AbsoZoneFrame/enter
