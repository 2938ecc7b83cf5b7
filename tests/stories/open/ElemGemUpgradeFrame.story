game
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "85"}]}
wait 2.6
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_14
wait 1
press ElemGemMenuFrame/upgrade_btn
wait 1
server G2C_ITEM_ELEMENT_STONE_INFO {"elemGems": [{"uId": "1", "exp": 900}]}
press ElemGemAttributeFrame/row1/xilian_btn
wait 1
