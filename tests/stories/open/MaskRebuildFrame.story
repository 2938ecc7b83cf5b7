hero level 80
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_15
wait 1
press "EquipChangeAttributeFrame/Aurora Mask/work_btn"
wait 1
