# Gear is promoted for powder or materials, once or until the word is good. The new word waits until it is kept or dropped.
hero level 70
game
server G2C_CAMPAIGN_PASSED {"stages": [1054, 1096]}
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_10
wait 1
# in its week each time counts
server G2C_RECHARGE_ACTIVITIES {"activities": [{"name": "weekActivity", "end": 9000000000, "tiers": [{"falg": "NCGZ"}]}]}
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
text EquipPromoteFrame/word "None yet"
text EquipPromoteFrame/activity GAIZAO_ACTIVITY 0
press EquipPromoteFrame/promote_btn
sent C2G_EQUIP_PROMATE {"materialType": 1, "holyWaterId": 0}
wait 0.5
hidden EquipPromoteFrame/return
# it is better than none
press EquipPromoteFrame/cancel_btn
question GAI_ZAO_CANCEL_CONFIRM
press ConfirmFrame/ok
wait 0.5
text EquipPromoteFrame/word "None yet"
press EquipPromoteFrame/use_item
press EquipPromoteFrame/shengshui_checkBox
press EquipPromoteFrame/promote_btn
sent C2G_EQUIP_PROMATE {"materialType": 2}
wait 0.5
press EquipPromoteFrame/keep_btn
wait 0.5
# the water is not added again unasked
press EquipPromoteFrame/shengshui_checkBox
press EquipPromoteFrame/return
wait 0.5
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
press EquipPromoteFrame/promote_btn
sent C2G_EQUIP_PROMATE {"materialType": 1, "holyWaterId": 0}
wait 0.5
# again and again, also while a word waits; whoever thinks better of it is back where he was
press EquipPromoteFrame/onekey_btn
wait 0.5
press OneKeyPromoteFrame/return
wait 0.5
press EquipPromoteFrame/onekey_btn
wait 0.5
press OneKeyPromoteFrame/turn
sent C2G_EQUIP_PROMATE_ONE_KEY {"materialType": 1, "targetType": 1}
wait 0.5
tip RESULT_TRIES_IN_VAIN 23
hidden OneKeyPromoteFrame
press EquipPromoteFrame/keep_btn
question GAI_ZAO_REPLACE_CONFIRM
press ConfirmFrame/ok
wait 0.5
shown EquipPromoteFrame/return
# without powder the player learns where to get some, and a box is opened as soon as it comes
server G2C_HERO_INFO {"changed": [{"name": "legend_powder", "value": "119"}]}
press EquipPromoteFrame/use_powder
press EquipPromoteFrame/promote_btn
sent nothing
shown FunTipsFrame
wait 0.3
press FunTipsFrame/close_btn
wait 0.5
press EquipPromoteFrame/onekey_btn
wait 0.5
press OneKeyPromoteFrame/turn
sent nothing
shown FunTipsFrame
