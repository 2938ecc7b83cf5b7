# The base value of gear is cast anew, kept or dropped, and brought to its best.
hero level 70
passed 1096
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_3
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
# in its week each time counts
server G2C_RECHARGE_ACTIVITIES {"activities": [{"name": "weekActivity", "end": 9000000000, "tiers": [{"falg": "NCCZ"}]}]}
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
text EquipResetAttributeFrame/activity CHONGZHU_ACTIVITY 0
text EquipResetAttributeFrame/base_value1 "Defence+605 (max. 852)"
press EquipResetAttributeFrame/reset_btn
wait 0.5
# the way out is to decide; who doubts a value that is no better has it dropped
hidden EquipResetAttributeFrame/return
text EquipResetAttributeFrame/next "Defence+587 "
press EquipResetAttributeFrame/keep_btn
question EQUIP_RESET_ATTRIBUTE_DOWN
press ConfirmFrame/cancel
sent C2G_EQUIP_CAST_CANCEL {}
wait 0.5
text EquipResetAttributeFrame/base_value1 "Defence+605 (max. 852)"
# a better one is kept without a word
press EquipResetAttributeFrame/reset_btn
wait 0.5
text EquipResetAttributeFrame/next "Defence+622 "
press EquipResetAttributeFrame/keep_btn
sent C2G_EQUIP_CAST_CHOOSE {}
wait 0.5
text EquipResetAttributeFrame/base_value1 "Defence+622 (max. 852)"
# casting takes coins
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "15999"}]}
press EquipResetAttributeFrame/reset_btn
sent nothing
tip DO_NOT_HAVE_ENOUGH_MONEY
shown FunTipsFrame
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
# and nothing is cast where nothing better can come of it
press EquipResetAttributeFrame/max_btn
wait 0.5
text EquipResetAttributeFrame/base_value1 "Defence+852 (max. 852)"
press EquipResetAttributeFrame/max_btn_refusal
tip ITEM_SHORT "Casting water"
server G2C_ITEMS {"changed": [{"id": 990001, "entry": 40053, "count": 1}]}
press EquipResetAttributeFrame/max_btn
tip EQUIP_INTENSIFY_TIPS25
sent nothing
grey EquipResetAttributeFrame/reset_btn
press EquipResetAttributeFrame/reset_btn
tip EQUIP_INTENSIFY_TIPS25
sent nothing
hidden FunTipsFrame
# whoever has all that it takes hears so from the server
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "16000"}]}
press EquipResetAttributeFrame/reset_btn
sent C2G_EQUIP_CAST
tip RESULT_WORK_GOOD_ENOUGH
press EquipResetAttributeFrame/return
wait 0.5
# and material
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "16000"}]}
server G2C_ITEMS {"all": true, "changed": [{"id": 9, "entry": 3104, "enhance_level": 60, "equip_build": {"baseFactorValue": 0.7}}, {"id": 10, "entry": 60007, "count": 7}]}
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
grey EquipResetAttributeFrame/reset_btn
press EquipResetAttributeFrame/reset_btn
tip SKILL_HINT_NOT_ENOUGH_CAILIAO
sent nothing
hidden FunTipsFrame
# where it leads on to coins first, it looks open
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "15999"}]}
ready EquipResetAttributeFrame/reset_btn
press EquipResetAttributeFrame/reset_btn
text FunTipsFrame/name "Coins"
text FunTipsFrame/besides FUN_TIPS_BESIDES "Casting sand"
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
press EquipResetAttributeFrame/need_item_wnd1
wait 0.5
text FunTipsFrame/name "Casting sand"
