# The tip of an item says all about it, and offers what its owner may do with it.
hero level 70
passed 1060
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/menu1
wait 0.5
press "ItemBeiBaoFrame/Sun Sword/bg_label"
text ItemHintFrame/card/name "Sun Sword"
press ItemHintFrame/action2
shown FunTipsFrame
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
press "ItemBeiBaoFrame/Sun Sword/bg_label"
press ItemHintFrame/action3
wait 1
text DealItemFrame/card/name "Sun Sword"
press DealItemFrame/return
wait 0.5
press GoodSellFrame/return
wait 0.5
# worn, it shows with whom, and is left alone
press "ItemBeiBaoFrame/Sun Sword/bg_label"
press ItemHintFrame/action1
press "GemPetArrayFrame/Ash Fox/equip_wuQi"
wait 0.5
press "ChangeEquipmentFrame/Sun Sword/image"
shown ItemHintFrame
hidden ItemHintFrame/action1
tap 5 5
press ChangeEquipmentFrame/return
wait 0.5
press "GemPetArrayFrame/Ash Fox/auto_use"
wait 0.3
press GemPetArrayFrame/close_btn
wait 0.5
press "ItemBeiBaoFrame/Sun Sword/bg_label"
text ItemHintFrame/card/marks " Ash Fox (equipped)"
hidden ItemHintFrame/action1
tap 5 5
hidden ItemHintFrame
# goods are used from it
press ItemBeiBaoFrame/menu2
wait 1
drag "ItemBeiBaoFrame/Fox charm/image" "ItemBeiBaoFrame/Torn page/image"
wait 1
press "ItemBeiBaoFrame/Stamina potion/image"
press ItemHintFrame/action1
question ITEM_USE_TIPS "Stamina potion"
press ConfirmFrame/ok
sent C2G_ITEM_USE {"count": 1}
