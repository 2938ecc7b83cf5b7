# A piece of legend gear rises by one level, then as far as its hero allows; one on a pet no higher than that pet.
hero level 40
game
press MainMenuFrame/equip_make_btn
wait 1
text EquipMakeFrame/btn_parent_1/gate "Stage 7-7"
press EquipMakeFrame/btn_parent_1tips
tip GUIDE_TIPS_XIAYIGONGNENG "Enhance" "7-7"
tip "Dawn gear and better grows stronger here, level by level."
press EquipMakeFrame/return
wait 1
passed 1054
server G2C_CAMPAIGN_PASSED {"stages": [1054]}
press MainMenuFrame/equip_make_btn
wait 1
hidden EquipMakeFrame/btn_parent_1/gate
shown EquipMakeFrame/btn_parent_1/btnTips
press EquipMakeFrame/btn_parent_1
wait 1
# what a pet that fights wears bears a red dot where it would rise by many levels
shown "EquipChangeAttributeFrame/Dawn Helmet/work_btn/btnTips"
text EquipChangeAttributeFrame/row3/rank "Enhanced:36"
press EquipChangeAttributeFrame/row3/work_btn
wait 0.5
text EquipIntensifyFrame/now/value "Attack+129"
text EquipIntensifyFrame/next/value "Attack+131"
press EquipIntensifyFrame/intensify_btn
wait 0.5
text EquipIntensifyFrame/now/value "Attack+131"
press EquipIntensifyFrame/auto_btn
question "Spend 6912 coins and 12 of its material to reach level 40? Only pets of that level can equip it then."
press ConfirmFrame/ok
wait 0.5
text EquipIntensifyFrame/now/level "Enhanced: 40"
grey EquipIntensifyFrame/intensify_btn
press EquipIntensifyFrame/intensify_btn
sent nothing
tip EQUIP_INTENSIFY_TIPS21
press EquipIntensifyFrame/return
wait 0.5
text EquipChangeAttributeFrame/row3/rank "Enhanced:40"
press EquipChangeAttributeFrame/return
wait 1
hidden EquipMakeFrame/btn_parent_1/btnTips
press EquipMakeFrame/btn_parent_1
wait 1
# Marble Lion is at level 33
server G2C_PETS {"pets": [{"entry": 138, "level": 30}]}
press "EquipChangeAttributeFrame/Dawn Boots/work_btn"
wait 0.5
grey EquipIntensifyFrame/auto_btn
press EquipIntensifyFrame/auto_btn
tip EQUIP_INTENSIFY_TIPS23
# nobody pays for coins without reading that they alone do not help
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "10"}]}
press EquipIntensifyFrame/intensify_btn
text FunTipsFrame/besides EQUIP_INTENSIFY_TIPS23
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
# the pet grows meanwhile, and its boots can follow
server G2C_PETS {"pets": [{"entry": 138, "level": 38}]}
ready EquipIntensifyFrame/auto_btn
press EquipIntensifyFrame/intensify_btn
tip DO_NOT_HAVE_ENOUGH_MONEY
shown FunTipsFrame
# the little that one level adds to them shows
text EquipIntensifyFrame/now/value "Speed+7.24%"
text EquipIntensifyFrame/next/value "Speed+7.29%"
press FunTipsFrame/close_btn
wait 0.5
press EquipIntensifyFrame/return
wait 0.5
# the first levels need no material
server G2C_ITEMS {"changed": [{"id": 77001, "entry": 3101, "count": 1, "equip_quality": 103, "enhance_level": 1}]}
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "500"}]}
press EquipChangeAttributeFrame/row5/work_btn
wait 0.5
press EquipIntensifyFrame/auto_btn
question "Spend 432 coins and 0 of its material to reach level 4? Only pets of that level can equip it then."
