# The highest gear gets another special skill. It waits until it is kept or dropped.
hero level 90
game
server G2C_ITEMS {"changed": [{"id": 5, "entry": 3004, "equip_quality": 104, "enhance_level": 85}]}
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_13
wait 1
grey "EquipTrickRebuildFrame/Aurora Armour/work_btn"
press "EquipTrickRebuildFrame/Aurora Sword/work_btn"
wait 0.5
press EquipTrickRebuildHouseFrame/rebuild
question TEJICHONGZAO_TXT5 6 "Aurora ore"
press ConfirmFrame/ok
sent C2G_EQUIP_SPECIAL_SKILL_REFINE {"itemId": 5}
server G2C_EQUIP_SKILLS {"skills": [{"itemId": 5, "skillEffect": {"kind": 1, "value": 100}, "tempSkillEffect": {"kind": 1, "value": 60}}]}
hidden EquipTrickRebuildHouseFrame/return
# whoever would lose the better one is asked
press EquipTrickRebuildHouseFrame/confirm
question GAI_ZAO_REPLACE_CONFIRM1
press ConfirmFrame/cancel
sent nothing
press EquipTrickRebuildHouseFrame/cancel
sent C2G_EQUIP_SKILL_REFINE_CANCEL {"itemId": 5}
server G2C_EQUIP_SKILLS {"skills": [{"itemId": 5, "skillEffect": {"kind": 1, "value": 100}, "tempSkillEffect": {"kind": 2, "value": 120}}]}
# of the best one the server tells, and whoever lacks the ore for another is not sent to look for it
ready EquipTrickRebuildHouseFrame/oneKeyRebuild
press EquipTrickRebuildHouseFrame/oneKeyRebuild
question TEJICHONGZAO_TXT17 "Aurora ore"
press ConfirmFrame/ok
sent C2G_EQUIP_SPECIAL_SKILL_REFINE_ONE_KEY {"itemId": 5}
server G2C_ITEMS {"all": true, "changed": [{"id": 5, "entry": 3004, "equip_quality": 104, "enhance_level": 85}]}
grey EquipTrickRebuildHouseFrame/oneKeyRebuild
press EquipTrickRebuildHouseFrame/oneKeyRebuild
tip RESULT_WORK_WAITS
hidden FunTipsFrame
press EquipTrickRebuildHouseFrame/cancel
question SKILL_DROP_BETTER
press ConfirmFrame/cancel
sent nothing
press EquipTrickRebuildHouseFrame/confirm
sent C2G_EQUIP_SKILL_REFINE_CONFIRM {"itemId": 5}
server G2C_EQUIP_SKILLS {"skills": [{"itemId": 5, "skillEffect": {"kind": 2, "value": 120}}]}
shown EquipTrickRebuildHouseFrame/return
server G2C_ITEMS {"gone": [5]}
hidden EquipTrickRebuildHouseFrame
