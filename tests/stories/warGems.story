# Diamonds become war gems, and these another builder and supplies.
hero gold 600
game
open NationWarMyBuildFrame
wait 0.5
press NationWarMyBuildFrame/addQueue
question NATIONWAR_BUILD_CONTENT55 500
press ConfirmFrame/wnd/ok
wait 0.5
text NationWarMyBuildFrame/queues "0/2"
press NationWarMyBuildFrame/exchange
wait 0.5
press "NationWarResExchangeFrame/Supply Train/buy_refusal"
tip NATIONWAR_BUILD_CONTENT56
wait 0.5
press NationWarChangeRMBFrame/return
wait 0.5
back
wait 0.5
press NationWarMyBuildFrame/addQueue
question NATIONWAR_BUILD_CONTENT55 1500
press ConfirmFrame/wnd/ok
tip NATIONWAR_BUILD_CONTENT56
wait 0.5
text NationWarChangeRMBFrame/count_title "Exchange 10 diamonds"
press NationWarChangeRMBFrame/count/choose_slider
press NationWarChangeRMBFrame/count/next_btn
text NationWarChangeRMBFrame/count_title "Exchange 301 diamonds"
press NationWarChangeRMBFrame/sure
press ConfirmFrame/wnd/ok
sent C2G_WAR_BASE {"order": {"ask": 14, "count": 301}}
wait 0.5
tip RESULT_WAR_GEMS 301
wait 2
tip RESULT_HAMMERS "Golden hammer" 1
text NationWarChangeRMBFrame/count_title "Exchange 10 diamonds"
back
wait 0.5
press NationWarMyBuildFrame/exchange
wait 0.5
press "NationWarResExchangeFrame/Sacks of Grain/buy"
press ConfirmFrame/wnd/ok
sent C2G_WAR_BASE {"order": {"ask": 15, "index": 1}}
wait 0.5
text NationWarResExchangeFrame/stocks " 29000   18000   900   391"
# The finest weapons take fittings, which come with the supplies.
press "NationWarResExchangeFrame/Case of Fittings/buy"
press ConfirmFrame/wnd/ok
wait 0.5
back
wait 0.5
press NationWarMyBuildFrame/slot6
wait 0.5
press NationWarBuildInfoFrame/enter
wait 0.5
press NationWarEquipBuildFrame/row3/weapon
wait 0.5
press NationWarEquipInfoFrame/count/next_btn
grey NationWarEquipInfoFrame/make
press NationWarEquipInfoFrame/make
tip NATIONWAR_BUILD_CONTENT36 4
