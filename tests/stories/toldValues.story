# What a piece is worth, its server has worked out. Our tables tell how much a work changes it.
hero level 90
passed 1096
game
server G2C_ITEMS {"all": true, "changed": [{"id": 9, "entry": 3103, "enhance_level": 60, "equip_quality": 103, "equip_build": {"wordTable": [{"slot": 1, "attribute": 2, "value": 3}], "rebuild_index": 1071}, "fixed_value": [{"attribute": 2, "value": 1000}, {"attribute": 3, "value": 250}], "append_value": [{"slot": 1, "attribute": 2, "value": 777}]}, {"id": 10, "entry": 60007, "count": 70}, {"id": 11, "entry": 60013, "count": 700}]}
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_1
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
text EquipChangeAttributeFrame/row1/value "Defence+1000, Health+250"
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
text EquipIntensifyFrame/now/value "Defence+1000, Health+250"
text EquipIntensifyFrame/next/value "Defence+1011, Health+252"
press EquipIntensifyFrame/return
wait 0.5
press EquipChangeAttributeFrame/return
wait 0.5
press EquipMakeFrame/btn_parent_2
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
text EquipChangeAttributeChoiceFrame/choice_sx1 "Defence(+777)"
press EquipChangeAttributeChoiceFrame/return
wait 0.5
press EquipChangeAttributeFrame/return
wait 0.5
press EquipMakeFrame/btn_parent_3
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
shown EquipResetAttributeFrame/base_value2
press EquipResetAttributeFrame/return
wait 0.5
# no point gets lost: half as much again is 180, and a sword can become as good as its kind says
server G2C_ITEMS {"all": true, "changed": [{"id": 9, "entry": 3003, "enhance_level": 10, "equip_quality": 103, "fixed_value": [{"attribute": 1, "value": 120}], "equip_build": {"baseFactorValue": 0.5, "cast_value": 0.75}}]}
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
text EquipResetAttributeFrame/next "Attack+180 "
server G2C_ITEMS {"all": true, "changed": [{"id": 9, "entry": 3001, "equip_quality": 103, "equip_build": {"baseFactorValue": 0.72}}]}
wait 0.3
text EquipResetAttributeFrame/base_value1 "Attack+64 (max. 90)"
