# Whoever lacks legend powder buys a box of it: all boxes are used at once, and he is back where he was.
hero level 70
hero legend_powder 100
passed 1096
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_10
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
press EquipPromoteFrame/onekey_btn
wait 0.5
press OneKeyPromoteFrame/turn
sent nothing
text FunTipsFrame/name "Legend powder box"
wait 0.5
press FunTipsFrame/Market/go_btn
wait 1
press "GoodBuyFrame/Legend powder box/item_buy"
wait 0.5
press DealItemFrame/sure_btn
wait 0.5
sent C2G_ITEM_USE {"count": 4}
press GoodBuyFrame/return
wait 1
text OneKeyPromoteFrame/powder "500/120"
press OneKeyPromoteFrame/turn
wait 0.5
shown EquipPromoteFrame/keep_btn
