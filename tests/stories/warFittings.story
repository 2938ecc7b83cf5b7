# The finest weapons take steel fittings, which nobody makes at home: whoever lacks them comes to the supplies.
game
open NationWarMyBuildFrame
wait 0.5
press NationWarMyBuildFrame/exchange
wait 0.5
press "NationWarResExchangeFrame/Carts of Ore/buy"
press ConfirmFrame/wnd/ok
wait 0.5
press "NationWarResExchangeFrame/Carts of Ore/buy"
press ConfirmFrame/wnd/ok
wait 0.5
back
wait 0.5
press NationWarMyBuildFrame/slot6
wait 0.5
press NationWarBuildInfoFrame/levelUp
press ConfirmFrame/wnd/ok
wait 0.5
time 7200
wait 6
press NationWarBuildInfoFrame/return
wait 0.5
press NationWarMyBuildFrame/slot3
wait 0.5
press NationWarBuildInfoFrame/levelUp
press ConfirmFrame/wnd/ok
wait 0.5
time 14400
wait 6
press NationWarBuildInfoFrame/return
wait 0.5
press NationWarMyBuildFrame/slot6
wait 0.5
press NationWarBuildInfoFrame/levelUp
press ConfirmFrame/wnd/ok
wait 0.5
time 21600
wait 6
press NationWarBuildInfoFrame/return
wait 0.5
press NationWarMyBuildFrame/slot6
wait 0.5
press NationWarBuildInfoFrame/enter
wait 0.5
press NationWarEquipBuildFrame/row3/weapon
wait 0.5
press NationWarEquipInfoFrame/count/next_btn
ready NationWarEquipInfoFrame/make
press NationWarEquipInfoFrame/make
tip NATIONWAR_BUILD_CONTENT65 "Steel Fittings"
wait 0.5
press "NationWarResExchangeFrame/Case of Fittings/buy"
press ConfirmFrame/wnd/ok
wait 0.5
text "NationWarResExchangeFrame/Case of Fittings/content" "2000 fittings for the best weapons#brYou have 2000"
back
wait 0.5
press NationWarEquipInfoFrame/count/next_btn
press NationWarEquipInfoFrame/make
wait 0.5
shown NationWarEquipInfoFrame/fast
# an armoury makes one thing at a time
press NationWarEquipInfoFrame/return
wait 0.5
press NationWarEquipBuildFrame/row1/weapon
wait 0.5
press NationWarEquipInfoFrame/count/next_btn
grey NationWarEquipInfoFrame/make
press NationWarEquipInfoFrame/make
tip RESULT_WAR_BASE_BUSY
