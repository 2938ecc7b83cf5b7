# Skills rise, a hole is opened, and what is locked stays when the spirit learns.
game
open FairyListFrame
press FairyListFrame/promoteBtn
wait 0.5
press FariyPromoteSkillListFrame/hole5
tip CLICK_LOCK_INFO
press FariyPromoteSkillListFrame/hole1
tip LONG_DOWN_INFO
press FariyPromoteSkillListFrame/hole4
wait 0.4
text FairyAddSlotFrame/cost/item_count "8/7"
press FairyAddSlotFrame/sure_btn
hidden FairyAddSlotFrame
press FariyPromoteSkillListFrame/hole4
tip LONG_DOWN_INFO
press FariyPromoteSkillListFrame/hole5
wait 0.4
grey FairyAddSlotFrame/sure_btn
press FairyAddSlotFrame/close_btn
wait 0.4
# one skill has to stay free
press FariyPromoteSkillListFrame/lock_btn
wait 0.5
text FairyLockSkillFrame/cost/item_count "4/0"
grey FairyLockSkillFrame/lock_btn
press FairyLockSkillFrame/hole1
press FairyLockSkillFrame/hole2
text FairyLockSkillFrame/cost/item_count "4/3"
press FairyLockSkillFrame/hole3
press FairyLockSkillFrame/hole4
tip LOCK_TOO_MUCH
press FairyLockSkillFrame/hole5
tip SKILL_LOCK_TIPS
press FairyLockSkillFrame/hole3
ready FairyLockSkillFrame/lock_btn
press FairyLockSkillFrame/lock_btn
question CONFIRM_LOCK_SKILLS 3 "Wax seal" 2
press ConfirmFrame/ok
wait 0.5
hidden FairyLockSkillFrame
text FariyPromoteSkillListFrame/lock_btn FAIRY_PROSKILL_TITLE10
# the other skills change with what the spirit learns; the locked Moss Coat rises in its hole
press "FariyPromoteSkillListFrame/Moss Coat/act"
wait 0.4
press FairyPromoteFrame/sure_btn
sent C2G_FAIRY_SKILL_LEVEL_UP {"skillId": 7021}
hidden FairyPromoteFrame
text "FariyPromoteSkillListFrame/Moss Coat/level" "Lv.3"
hidden "FariyPromoteSkillListFrame/Moss Coat/act"
image FariyPromoteSkillListFrame/hole1 "skill_leaf"
image FariyPromoteSkillListFrame/hole2 "skill_wings"
# and all are free again
press FariyPromoteSkillListFrame/lock_btn
wait 0.5
press FairyLockSkillFrame/hole1
tip THE_SKILL_IS_LOCKED
press FairyLockSkillFrame/hole3
tip UNLOCK_SKILLS_TIPS
press FairyLockSkillFrame/lock_btn
question CONFIRM_UNLOCK_SKILLS
press ConfirmFrame/ok
text FairyLockSkillFrame/lock_btn LOCK_SKILLS
press FairyLockSkillFrame/return
wait 0.5
text FariyPromoteSkillListFrame/lock_btn FAIRY_PROSKILL_TITLE3
# whoever lacks pages leaves his spirit to look for them
press "FariyPromoteSkillListFrame/Ember Song/act"
wait 0.4
press FairyPromoteFrame/sure_btn
press "FariyPromoteSkillListFrame/Ember Song/act"
wait 0.4
press FairyPromoteFrame/sure_btn
press "FariyPromoteSkillListFrame/Warm Light/act"
wait 0.4
press FairyPromoteFrame/sure_btn
press "FariyPromoteSkillListFrame/Tail Wind/act"
wait 0.4
grey FairyPromoteFrame/sure_btn
press FairyPromoteFrame/cost
shown FunTipsFrame
hidden FariyPromoteSkillListFrame
hidden FairyListFrame
wait 0.4
press FunTipsFrame/close_btn
wait 0.4
# a spirit that has not learned anything yet has an empty hole
open FairyListFrame
press FairyListFrame/promoteBtn
wait 0.5
press FariyPromoteSkillListFrame/lock_btn
wait 0.4
server G2C_FAIRY_SKILL_LEVEL_UP_DATA {"skills": {"holeCount": 1}}
press FairyLockSkillFrame/hole1
tip SKILL_SLOT_TIPS
press FairyLockSkillFrame/lock_btn
tip FAIRY_LOCK_EMPTY
press FairyLockSkillFrame/return
wait 0.4
press FariyPromoteSkillListFrame/hole1
tip FAIRY_PROSKILL_TITLE6
# another server may put one skill into two holes: locked in one, it is locked in both
server G2C_FAIRY_SKILL_LEVEL_UP_DATA {"skills": {"holeCount": 3, "fairySkillList": [{"hole": 1, "skillId": 7021}, {"hole": 2, "skillId": 7021}, {"hole": 3, "skillId": 7061}], "lockSkillList": [{"hole": 1, "skillId": 7021}]}}
slow 2
press FariyPromoteSkillListFrame/lock_btn
wait 0.5
shown FairyLockSkillFrame/locked2
press FairyLockSkillFrame/hole2
tip THE_SKILL_IS_LOCKED
