hero level 90
game
server G2C_ITEMS {"changed": [{"id": 5, "entry": 3004, "equip_quality": 104, "enhance_level": 85}]}
open EquipTrickRebuildFrame
wait 1
press EquipTrickRebuildFrame/row1/work_btn
wait 1
