# Without material nothing is promoted, and without the piece there is nothing to promote.
hero level 70
game
server G2C_CAMPAIGN_PASSED {"stages": [1054, 1096]}
server G2C_ITEMS {"all": true, "changed": [{"id": 9, "entry": 3103, "enhance_level": 60}, {"id": 10, "entry": 60009, "count": 5}, {"id": 11, "entry": 60006, "count": 1}]}
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_10
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
press EquipPromoteFrame/use_item
grey EquipPromoteFrame/promote_btn
press EquipPromoteFrame/promote_btn
tip SKILL_HINT_NOT_ENOUGH_CAILIAO
sent nothing
hidden FunTipsFrame
press EquipPromoteFrame/onekey_btn
wait 0.5
press OneKeyPromoteFrame/use_item
grey OneKeyPromoteFrame/turn
press OneKeyPromoteFrame/turn
tip SKILL_HINT_NOT_ENOUGH_CAILIAO
sent nothing
hidden FunTipsFrame
press OneKeyPromoteFrame/use_powder
ready OneKeyPromoteFrame/turn
# nor does he get powder where the word is as good as he asks. Who has it hears that from the server
server G2C_ITEMS {"changed": [{"id": 9, "entry": 3103, "enhance_level": 60, "equip_build": {"tempPromote": {"attribute": 1, "value": 45}}}]}
ready OneKeyPromoteFrame/turn
server G2C_HERO_INFO {"changed": [{"name": "legend_powder", "value": "0"}]}
grey OneKeyPromoteFrame/turn
press OneKeyPromoteFrame/turn
tip RESULT_WORK_WAITS
hidden FunTipsFrame
press OneKeyPromoteFrame/red
ready OneKeyPromoteFrame/turn
# nor does he drop what waits for nothing: what the piece bears is perfect
server G2C_ITEMS {"changed": [{"id": 9, "entry": 3103, "enhance_level": 60, "equip_build": {"finalPromote": {"attribute": 1, "value": 55}, "tempPromote": {"attribute": 1, "value": 12}}}]}
grey OneKeyPromoteFrame/turn
press OneKeyPromoteFrame/turn
tip RESULT_WORK_GOOD_ENOUGH
ready EquipPromoteFrame/onekey_btn
server G2C_ITEMS {"gone": [9]}
wait 0.5
hidden OneKeyPromoteFrame
hidden EquipPromoteFrame
