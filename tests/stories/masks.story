# Masks are forged and joined. A failure makes the forge stronger.
hero level 90
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_15
wait 1
press "EquipChangeAttributeFrame/Aurora Mask/work_btn"
sent C2G_ITEM_REQUEST_MASK_FORGE_VALUE {}
wait 0.5
text MaskRebuildFrame/next/name "Eclipse Mask"
server G2C_ITEM_MASK_FORGE_VALUE {"value": 166}
text MaskRebuildFrame/strength "33.2%"
press MaskRebuildFrame/forge_btn
question MASK_STRONGTH6
press ConfirmFrame/ok
sent C2G_ITEM_MASK_FORGE {"waterFlag": 0}
server G2C_ITEM_MASK_FORGE {"result": 0}
shown MaskRebuildFrame
server G2C_ITEMS {"gone": [60006], "all": true}
press MaskRebuildFrame/forge_btn
hidden ConfirmFrame
press MaskRebuildFrame/return
wait 0.5
# a pet has to give its mask away first
server G2C_ITEMS {"changed": [{"id": 4, "entry": 3404, "equip_quality": 104, "enhance_level": 90, "store": 4, "equip_owner": 101}]}
grey EquipChangeAttributeFrame/row1/work_btn
press EquipChangeAttributeFrame/row1/work_btn
tip MASK_STRONGTH2
server G2C_ITEMS {"gone": [4]}
press EquipChangeAttributeFrame/return
wait 0.5
# two of one stage make the last one, and one above them needs no second
server G2C_ITEMS {"changed": [{"id": 5, "entry": 3404, "equip_quality": 104, "enhance_level": 85}, {"id": 6, "entry": 3404, "equip_quality": 104, "enhance_level": 79}, {"id": 7, "entry": 3405, "equip_quality": 104, "enhance_level": 90}, {"id": 8, "entry": 3404, "equip_quality": 104, "enhance_level": 82}, {"id": 9, "entry": 40705, "count": 10}]}
press EquipMakeFrame/btn_parent_16
wait 1
press EquipHecheng/fuse_btn
tip MASK_HECHENG12
press EquipHecheng/slot1
wait 0.5
grey EquipHSelect/row4/work_btn
press EquipHSelect/row4/work_btn
tip MASK_HECHENG15
press EquipHSelect/row2/work_btn
wait 0.5
text EquipHecheng/level1 "Enhanced: 85  Stars: 0"
press EquipHecheng/fuse_btn
tip MASK_HECHENG12
press EquipHecheng/slot2
wait 0.5
grey EquipHSelect/row1/work_btn
press EquipHSelect/row1/work_btn
tip MASK_HECHENG17
press EquipHSelect/row2/work_btn
wait 0.5
press EquipHecheng/fuse_btn
sent C2G_ITEM_MASK_FUSE {"UID": [5, 8]}
server G2C_ITEM_MASK_FUSE {"newItem": 5}
wait 0.5
hidden EquipHecheng
# one that needs no second stands where it was chosen as what it has become
press EquipMakeFrame/btn_parent_16
wait 1
press EquipHecheng/slot2
wait 0.5
press "EquipHSelect/Eclipse Mask/work_btn"
wait 0.5
press EquipHecheng/fuse_btn
sent C2G_ITEM_MASK_FUSE {"UID": [7]}
server G2C_ITEMS {"changed": [{"id": 7, "entry": 300024, "equip_quality": 104, "enhance_level": 90}]}
server G2C_ITEM_MASK_FUSE {"newItem": 7}
wait 0.5
text EquipHecheng/name2 "Sovereign Mask"
grey EquipHecheng/plus1
press EquipHecheng/slot1
tip MASK_HECHENG8
grey EquipHecheng/fuse_btn
# a battle that comes before the answer does not hide what he has
fight 1001
still
server G2C_ITEM_MASK_FORGE {"result": 1, "newItem": 6}
tip ITEM_GAIN_TIPS "Aurora Mask" 1
fought
