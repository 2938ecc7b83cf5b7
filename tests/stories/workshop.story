# The workshop leaves out what is switched off, and lists for each work the gear that can take it.
hero level 85
game
server G2C_CAMPAIGN_PASSED {"stages": [1054, 1096]}
press MainMenuFrame/equip_make_btn
wait 1
place EquipMakeFrame/btn_parent_7 30 628
press EquipMakeFrame/return
wait 1
server G2C_HERO_INFO {"changed": [{"name": "closedFunctions", "value": "[\"quipFuse\", \"maskForge\", \"maskCompound\", \"elementStone\"]"}]}
press MainMenuFrame/equip_make_btn
wait 1
hidden EquipMakeFrame/btn_parent_12
place EquipMakeFrame/btn_parent_7 107 460
# what pets wear comes first
press EquipMakeFrame/btn_parent_7
wait 1
text EquipChangeAttributeFrame/row1/owner "Marble Lion (equipped)"
text EquipChangeAttributeFrame/row2/owner "Marble Lion (equipped)"
text EquipChangeAttributeFrame/row3/owner ""
press EquipChangeAttributeFrame/row3/work_btn
wait 0.5
press EquipAddGemFrame/return
wait 0.5
press EquipChangeAttributeFrame/return
wait 0.5
# the last grade shows the one above it too, and works for it alone have no grades to choose from
press EquipMakeFrame/btn_parent_3
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
text EquipChangeAttributeFrame/row1/name "Aurora Armour"
text EquipChangeAttributeFrame/count_label "4/9999"
press EquipChangeAttributeFrame/return
wait 0.5
press EquipMakeFrame/btn_parent_11
wait 1
hidden EquipChangeAttributeFrame/menu1
text EquipChangeAttributeFrame/row1/name "Comet Mask"
grey EquipChangeAttributeFrame/row5/work_btn
# a mask that a pet wears has to be taken off first
server G2C_ITEMS {"changed": [{"id": 5, "entry": 3403, "store": 4, "equip_owner": 139, "equip_quality": 103, "enhance_level": 80}, {"id": 9005, "entry": 3403, "store": 4, "equip_owner": 138, "equip_quality": 103, "enhance_level": 70}]}
text EquipChangeAttributeFrame/row1/owner "North Wind (equipped)"
text EquipChangeAttributeFrame/row2/owner "Marble Lion (equipped)"
press EquipChangeAttributeFrame/row1/work_btn
tip JIN_SHENG_TIPS_4
