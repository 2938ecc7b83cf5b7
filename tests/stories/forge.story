# Gear is forged from its materials. Whoever lacks one learns where to get it, and comes back.
hero level 49
game
press MainMenuFrame/equip_make_btn
wait 1
shown EquipMakeFrame/btn_parent_9/btnTips
# a look at the weapons alone does not put out the workshop's red dot
open WeaponMakeFrame
wait 0.5
press WeaponMakeFrame/return
wait 1
shown EquipMakeFrame/btn_parent_9/btnTips
press EquipMakeFrame/btn_parent_9
wait 1
# a red dot leads to what a pet of his needs
hidden JipinMakeFrame/menu1/btnTips
shown JipinMakeFrame/menu2/btnTips
press JipinMakeFrame/menu2
wait 1
text JipinMakeFrame/row1/name "Storm Mask"
shown "JipinMakeFrame/Storm Sword/make_btn/btnTips"
press "JipinMakeFrame/Storm Mask/make_btn"
wait 0.5
press EquipmakehintFrame/make_btn
sent C2G_ITEM_EQUIP_MAKE {"entryId": 3402, "quality": 103}
wait 0.5
# there is no way out before it is done
hidden EquipmakehintFrame/make_btn
# that the silver is short now is of no matter to this one
hidden EquipmakehintFrame/hint
tap 20 20
wait 0.6
shown EquipmakehintFrame/result
wait 1
hidden EquipmakehintFrame
# the silver is used up
text JipinMakeFrame/row1/name "Dawn Mask"
swipe 300 600 300 400
wait 1
press "JipinMakeFrame/Storm Mask/make_btn"
wait 0.5
grey EquipmakehintFrame/make_btn
press EquipmakehintFrame/item3
wait 0.5
press FunTipsFrame/Market/go_btn
wait 1
hidden EquipmakehintFrame
press GoodBuyFrame/return
wait 1
text EquipmakehintFrame/name "Storm Mask"
press EquipmakehintFrame/close_btn
wait 0.5
# the list of recipes has stayed behind
shown EquipMakeFrame
open JipinMakeFrame
wait 0.5
# some recipes open later
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "24"}]}
press JipinMakeFrame/menu2
wait 1
swipe 300 600 300 400
wait 1
grey "JipinMakeFrame/Storm Mask/make_btn"
text "JipinMakeFrame/Storm Mask/hint" TEAMSKILLHINT
# whoever has looked may save his materials
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_9
wait 1
press JipinMakeFrame/return
wait 1
hidden EquipMakeFrame/btn_parent_9/btnTips
