game
server G2C_CAMPAIGN_PASSED {"stages": [1054, 1096]}
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_2
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 1
