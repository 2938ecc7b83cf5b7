# Whoever lacks powder for a star buys a box, and all that he has are opened at once, wherever they came from.
hero level 40
hero legend_powder 10
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_6
wait 1
press "EquipChangeAttributeFrame/Dawn Sword/work_btn"
wait 0.5
press EquipAddStarFrame/star_btn
wait 0.5
press FunTipsFrame/Market/go_btn
wait 1
press "GoodBuyFrame/Legend powder box/item_buy"
wait 0.5
press DealItemFrame/sure_btn
wait 1
press GoodBuyFrame/return
wait 1
text EquipAddStarFrame/powder "410"
press EquipAddStarFrame/star_btn
wait 0.5
text EquipAddStarFrame/now/value "Attack+142"
