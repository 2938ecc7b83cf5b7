# When one word alone was refined, it stays, or one of the two that are offered takes its place.
game
server G2C_ITEMS {"changed": [{"id": 9, "entry": 3003, "enhance_level": 20, "equip_build": {"wordTable": [{"slot": 2, "attribute": 3, "value": 5}], "rebuild_value": [{"slot": 2, "attribute": 5, "value": 9}, {"slot": 2, "attribute": 1, "value": 2}]}}]}
open EquipReplaceAttributeFrame
text EquipReplaceAttributeFrame/xilianjg_title1 "Health"
text EquipReplaceAttributeFrame/xilianjg_value1 "+108"
text EquipReplaceAttributeFrame/xilianjg_value3 "+16"
press EquipReplaceAttributeFrame/choice_sx_bg1
text RebuildAbilityScopeFrame/name1 "Attack:"
press RebuildAbilityScopeFrame/close_btn
press EquipReplaceAttributeFrame/xilian_btn1
sent C2G_EQUIP_XI_LIAN_CHOOSE {"equipUID": 9, "index": 1072}
hidden EquipReplaceAttributeFrame
open EquipReplaceAttributeFrame
press EquipReplaceAttributeFrame/xilian_btn3
sent C2G_EQUIP_XI_LIAN_CHOOSE {"equipUID": 9, "index": 1}
