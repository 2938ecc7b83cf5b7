# Work that lacks material looks shut, and tells so. Where a touch leads on to more coins first, it looks open.
hero level 60
passed 1096
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_1
wait 1
server G2C_ITEMS {"all": true, "changed": [{"id": 9, "entry": 3104, "enhance_level": 40}, {"id": 10, "entry": 60007, "count": 7}]}
press EquipChangeAttributeFrame/menu3
wait 0.5
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
grey EquipIntensifyFrame/auto_btn
press EquipIntensifyFrame/auto_btn
tip SKILL_HINT_NOT_ENOUGH_CAILIAO
grey EquipIntensifyFrame/intensify_btn
press EquipIntensifyFrame/intensify_btn
tip SKILL_HINT_NOT_ENOUGH_CAILIAO
sent nothing
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "10"}]}
ready EquipIntensifyFrame/auto_btn
ready EquipIntensifyFrame/intensify_btn
press EquipIntensifyFrame/intensify_btn
tip DO_NOT_HAVE_ENOUGH_MONEY
shown FunTipsFrame
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
press EquipIntensifyFrame/return
wait 0.5
press EquipChangeAttributeFrame/return
wait 0.5
# a star wants an enhanced piece, too
press EquipMakeFrame/btn_parent_6
wait 1
press EquipChangeAttributeFrame/menu3
wait 0.5
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
grey EquipAddStarFrame/star_btn
press EquipAddStarFrame/star_btn
tip MATERIAL_NOT_ENOUGH
server G2C_ITEMS {"changed": [{"id": 11, "entry": 60005, "count": 40}]}
ready EquipAddStarFrame/star_btn
server G2C_ITEMS {"changed": [{"id": 9, "entry": 3104, "enhance_level": 14}]}
grey EquipAddStarFrame/star_btn
press EquipAddStarFrame/star_btn
tip EQUIP_LEVEL_CANNOT_ADD_STAR 15
sent nothing
press EquipAddStarFrame/return
wait 0.5
press EquipChangeAttributeFrame/return
wait 0.5
press EquipMakeFrame/return
wait 1
# the rooms of the magic stones
server G2C_MAGIC_STONE_INSTRUCT {"allLevel": [9, 7, 4, 2]}
open GemUpdateFrame
wait 0.5
press "GemUpdateFrame/Fine Green room/forge"
wait 0.5
ready GemMetallurgyFrame/forge_btn
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "90000000"}]}
grey GemMetallurgyFrame/forge_btn
press GemMetallurgyFrame/forge_btn
tip MATERIAL_NOT_ENOUGH
sent nothing
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "10"}]}
press GemMetallurgyFrame/forge_btn
shown FunTipsFrame
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
press GemMetallurgyFrame/return
wait 0.5
press GemUpdateFrame/return
wait 0.5
# element stones, on their way up and into a weapon
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "85"}]}
server G2C_ITEMS {"changed": [{"id": 12, "entry": 3003, "count": 1}]}
wait 2.6
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_14
wait 1
server G2C_ITEM_ELEMENT_STONE_INFO {"elemGems": [{"uId": "1", "exp": 900}]}
press ElemGemMenuFrame/upgrade_btn
wait 1
press ElemGemAttributeFrame/row1/xilian_btn
wait 1
ready ElemGemUpgradeFrame/start_btn
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "90000000"}]}
grey ElemGemUpgradeFrame/start_btn
press ElemGemUpgradeFrame/start_btn
tip SKILL_HINT_NOT_ENOUGH_CAILIAO
sent nothing
press ElemGemUpgradeFrame/return
wait 0.5
press ElemGemAttributeFrame/return
wait 0.5
press ElemGemMenuFrame/beset_btn
wait 0.5
press ElemGemBesetFrame/stone
wait 0.5
press ElemGemAttributeFrame/row1/xilian_btn
wait 0.5
press ElemGemBesetFrame/weapon
wait 0.5
press ElemGemSelectHallowFrame/row1/choose
wait 0.5
grey ElemGemBesetFrame/start_btn
press ElemGemBesetFrame/start_btn
tip SKILL_HINT_NOT_ENOUGH_CAILIAO
sent nothing
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "10"}]}
ready ElemGemBesetFrame/start_btn
press ElemGemBesetFrame/start_btn
shown FunTipsFrame
