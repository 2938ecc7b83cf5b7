# Two pieces of one kind are fused, or one with what stands in for the other.
game
server G2C_ITEMS {"changed": [{"id": 4, "entry": 3004, "equip_quality": 102, "enhance_level": 90, "equip_star": 5, "equip_build": {"baseFactorValue": 0.8, "finalPromote": {"attribute": 1, "value": 40}}}, {"id": 5, "entry": 3004, "equip_quality": 104, "enhance_level": 90, "equip_star": 5, "equip_build": {"baseFactorValue": 0.8, "finalPromote": {"attribute": 1, "value": 40}}}, {"id": 6, "entry": 3004, "equip_quality": 104, "enhance_level": 85, "equip_star": 6, "equip_build": {"baseFactorValue": 0.9, "finalPromote": {"attribute": 1, "value": 40}}}, {"id": 7, "entry": 3104, "equip_quality": 104, "enhance_level": 85, "equip_star": 6, "equip_build": {"finalPromote": {"attribute": 1, "value": 40}}}, {"id": 8, "entry": 3004, "equip_quality": 104, "enhance_level": 79, "equip_star": 6}, {"id": 9, "entry": 40463}, {"id": 11, "entry": 3005, "equip_quality": 104, "enhance_level": 90, "equip_star": 6, "equip_build": {"finalPromote": {"attribute": 1, "value": 40}}}]}
open EquipHallowsFusingFrame
wait 1
press EquipHallowsFusingFrame/subweaponbtn
tip EQUIP_NO_MAINWEAPON
grey EquipHallowsFusingFrame/funsingbtn
press EquipHallowsFusingFrame/funsingbtn
tip EQUIP_CANT_TOFUSING_TIPS
press EquipHallowsFusingFrame/mainweaponbtn
wait 0.5
# no piece of a lower quality is among them, but what has been fused already is: the server says why it stays as it is
shown EquipSelectHallowFrame/row4
press EquipSelectHallowFrame/row1/work_btn
press EquipSelectHallowFrame/sure_btn
wait 0.5
shown EquipHallowsFusingFrame/noequiptips
# only its like can join it
press EquipHallowsFusingFrame/subweaponbtn
wait 0.5
grey EquipSelectHallowFrame/row1/work_btn
hidden EquipSelectHallowFrame/row3
press EquipSelectHallowFrame/row2/work_btn
press EquipSelectHallowFrame/sure_btn
wait 0.5
hidden EquipHallowsFusingFrame/noequiptips
# the better of both stays
text EquipHallowsFusingFrame/basic_value "Attack 1477~1641"
# what stands in for it takes its place
press EquipHallowsFusingFrame/shengshui_checkBox
hidden EquipHallowsFusingFrame/subequipImg
ready EquipHallowsFusingFrame/funsingbtn
press EquipHallowsFusingFrame/funsingbtn
question EQUIP_RESURE_TIPS
press ConfirmFrame/ok
sent C2G_EQUIP_FUSE {"MainEquipId": 5, "deputyEquipId": 0, "useItemID": 9}
server G2C_ITEMS {"changed": [{"id": 10, "entry": 3005, "equip_quality": 104, "enhance_level": 90}], "gone": [5, 9]}
server G2C_EQUIP_SKILLS {"skills": [{"itemId": 10, "skillEffect": {"kind": 1, "value": 160}}]}
server G2C_EQUIP_FUSE {"newItem": 10}
shown EquipHallowsFusingFrame/equipImg
press EquipHallowsFusingFrame/funsingbtn
text ItemHintFrame/card/name "Zenith Sword"

# A battle that comes before the answer takes the window away: he is told what he has.
fight 1001
still
server G2C_EQUIP_FUSE {"newItem": 11}
tip ITEM_GAIN_TIPS "Zenith Sword" 1
fought
