# The workshop takes gear apart, a grade at a time, and gives legend gear for the powder.
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_4
wait 1
text EquipResolveFrame/counter "2/9999"
grey EquipResolveFrame/split_btn
text "EquipResolveFrame/Dawn Sword/keep" KEEP_RISEN
press "EquipResolveFrame/Dawn Sword/tick"
# another grade drops the choice, and the last one shows the one above it, too
press EquipResolveFrame/menu3
wait 1
text EquipResolveFrame/counter "6/9999"
grey EquipResolveFrame/split_btn
press EquipResolveFrame/row1/tick
press EquipResolveFrame/split_btn
wait 0.3
text EquipResolveRetrunFrame/number "Dismantle 1 for 2 diamonds?"
press EquipResolveRetrunFrame/close_btn
sent nothing
wait 0.3
press EquipResolveFrame/all_btn
wait 0.3
text EquipResolveRetrunFrame/number "Dismantle 6 for 12 diamonds?"
press EquipResolveRetrunFrame/sure_btn
sent C2G_ITEM_EQUIP_SPLIT {}
wait 0.5
hidden EquipResolveRetrunFrame
text EquipResolveFrame/counter "0/9999"
# more things come back than passing lines can show
question "You received: Legend powder x256, Coins x941920, Star spark x68, Comet ember, Comet ore x697, Aurora ore x437"
press ConfirmFrame/ok
wait 0.5
grey EquipResolveFrame/all_btn
press EquipResolveFrame/all_btn
hidden EquipResolveRetrunFrame
press EquipResolveFrame/return
wait 0.5
# the shop shows what a piece may be worth
press EquipMakeFrame/btn_parent_5
wait 1
text "DustToLegendFrame/Dawn Boots/level" "Enhanced:1"
text "DustToLegendFrame/Dawn Boots/range" "Speed+(3.60%~6.00%)"
press "DustToLegendFrame/Dawn Boots/exchange_btn"
question "Spend 600 legend powder on Dawn Boots?#brSpeed up to 6%"
press ConfirmFrame/ok
sent C2G_ITEM_EXCHANGE {"destId": 3301}
tip ITEM_GAIN_TIPS "Dawn Boots" 1
press DustToLegendFrame/qualityLegend
wait 0.3
text DustToLegendFrame/row1/name "Storm Sword"
# whoever has too little powder learns where to get some
server G2C_HERO_INFO {"changed": [{"name": "legend_powder", "value": "1499"}]}
press DustToLegendFrame/row1/exchange_btn
sent nothing
text FunTipsFrame/name "Legend powder box"
