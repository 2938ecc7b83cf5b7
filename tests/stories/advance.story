# Gear becomes the next legend of its line, as enhanced as it was.
hero level 70
game
server G2C_CAMPAIGN_PASSED {"stages": [1054, 1096]}
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_11
wait 1
press "EquipChangeAttributeFrame/Comet Armour/work_btn"
wait 0.5
text EquipJinShengFrame/next/name "Aurora Armour"
# without powder nothing is asked
server G2C_HERO_INFO {"changed": [{"name": "legend_powder", "value": "0"}]}
press EquipJinShengFrame/advance_btn
sent nothing
shown FunTipsFrame
wait 0.3
press FunTipsFrame/close_btn
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "legend_powder", "value": "3000"}]}
press EquipJinShengFrame/shengshui_checkBox
text EquipJinShengFrame/next/value "Defence+588"
press EquipJinShengFrame/now/icon
text ItemHintFrame/card/name "Comet Armour"
tap 20 20
wait 0.5
press EquipJinShengFrame/advance_btn
question JIN_SHENG_CFM
press ConfirmFrame/ok
wait 0.5
hidden EquipJinShengFrame
text ItemHintFrame/card/name "Aurora Armour"
tap 20 20
wait 0.5
# what it was is gone
open EquipJinShengFrame
hidden EquipJinShengFrame
# one leaves too little for the next
press "EquipChangeAttributeFrame/Comet Helmet/work_btn"
wait 0.5
press EquipJinShengFrame/advance_btn
tip SKILL_HINT_NOT_ENOUGH_CAILIAO
sent nothing
hidden FunTipsFrame
# the feather is used up
press EquipJinShengFrame/shengshui_image
text FunTipsFrame/name "Wing feather"
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
# a piece that has gone its way shows what it would become, and no more
server G2C_ITEMS {"all": true}
hidden EquipJinShengFrame/now
grey EquipJinShengFrame/advance_btn
# a battle that comes before the answer does not hide what he has
server G2C_ITEMS {"changed": [{"id": 11, "entry": 3005, "equip_quality": 104}]}
fight 1001
still
server G2C_EQUIP_ADVANCE {"newItem": 11}
tip ITEM_GAIN_TIPS "Zenith Sword" 1
fought
