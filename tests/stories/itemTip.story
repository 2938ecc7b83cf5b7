# The tip of an item says all about it, and offers what its owner may do with it.
hero level 70
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/Equip_wnd1/row1/bg_label
text ItemHintFrame/card/name "Sun Sword"
press ItemHintFrame/action2
shown FunTipsFrame
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
press ItemBeiBaoFrame/Equip_wnd1/row1/bg_label
press ItemHintFrame/action3
tip WINDOW_NOT_OPEN
# worn, it shows with whom, and is left alone
press ItemBeiBaoFrame/Equip_wnd1/row1/bg_label
press ItemHintFrame/action1
press GemPetArrayFrame/equipScroll/row1/slot2
wait 0.5
press ChangeEquipmentFrame/row1/image
shown ItemHintFrame
hidden ItemHintFrame/action1
tap 5 5
press ChangeEquipmentFrame/return
wait 0.5
press GemPetArrayFrame/equipScroll/row1/auto_use
wait 0.3
press GemPetArrayFrame/return
wait 0.5
press ItemBeiBaoFrame/Equip_wnd1/row1/bg_label
text ItemHintFrame/card/marks " Ash Fox wears it"
hidden ItemHintFrame/action1
tap 5 5
hidden ItemHintFrame
# goods are used from it
press ItemBeiBaoFrame/menu2
wait 1
press ItemBeiBaoFrame/daoju_wnd/row2/image
press ItemHintFrame/action1
question ITEM_USE_TIPS "Healing potion"
press ConfirmFrame/ok
sent C2G_ITEM_USE {"count": 1}
