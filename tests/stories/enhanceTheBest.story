# No red dot leads to what would cost more than half of the coins, nor to gear of which there is a higher star.
hero level 40
passed 1054
game
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "12000"}]}
press MainMenuFrame/equip_make_btn
wait 1
hidden EquipMakeFrame/btn_parent_1/btnTips
press EquipMakeFrame/btn_parent_1
wait 1
hidden "EquipChangeAttributeFrame/Dawn Helmet/work_btn/btnTips"
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "24000"}]}
server G2C_ITEMS {"changed": [{"id": 990001, "entry": 1201, "equip_quality": 1, "enhance_level": 1, "attributes": [{"key": 1, "value": 1}]}]}
wait 0.5
shown "EquipChangeAttributeFrame/Dawn Helmet/work_btn/btnTips"
server G2C_ITEMS {"changed": [{"id": 990002, "entry": 3202, "equip_quality": 103, "enhance_level": 1}, {"id": 990003, "entry": 3202, "equip_quality": 103, "enhance_level": 1}, {"id": 990004, "entry": 3202, "equip_quality": 103, "enhance_level": 1}, {"id": 990005, "entry": 3202, "equip_quality": 103, "enhance_level": 1}, {"id": 990006, "entry": 3202, "equip_quality": 103, "enhance_level": 1}, {"id": 990007, "entry": 3202, "equip_quality": 103, "enhance_level": 1}]}
wait 0.5
hidden "EquipChangeAttributeFrame/Dawn Helmet/work_btn/btnTips"
# gear of a higher star is worth more as soon as it is enhanced, too
press EquipChangeAttributeFrame/menu2
wait 0.5
shown EquipChangeAttributeFrame/row4/work_btn/btnTips
