# Whoever has hoarded more gear than one message may name takes all of it apart at once, or sells it.
passed 1060
hero gold 5000
item 3401 1100
item 1001 1100
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_4
wait 1
press EquipResolveFrame/all_btn
wait 0.3
text EquipResolveRetrunFrame/number "Dismantle 1102 for 2204 diamonds?"
press EquipResolveRetrunFrame/sure_btn
sent C2G_ITEM_EQUIP_SPLIT {}
wait 0.5
text EquipResolveFrame/counter "0/9999"
press EquipResolveFrame/return
wait 0.5
press EquipMakeFrame/return
wait 0.5
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/sell_btn
wait 1
press GoodSellFrame/batchsell_btn
wait 0.3
press GoodSellFrame/menu_q_5
text GoodSellFrame/moneyFrame/gold "Total:   +225340"
press GoodSellFrame/sure_btn
question SELL_RISEN 23
press ConfirmFrame/ok
sent C2G_ITEM_TRADE_BUY {"itemType": 7}
wait 0.5
text GoodSellFrame/purses/store_cash "523308"
