game
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "85"}]}
wait 2.6
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_14
wait 1
press ElemGemMenuFrame/upgrade_btn
wait 1
press ElemGemAttributeFrame/row1/image
wait 1
