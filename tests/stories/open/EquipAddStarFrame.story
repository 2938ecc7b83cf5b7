game
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "40"}]}
wait 2.6
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_6
wait 1
press EquipChangeAttributeFrame/row3/work_btn
wait 1
