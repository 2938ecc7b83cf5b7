# The server answers late. An impatient player pays the spirit's teacher but once, and loses no washing.
hero level 80
game
open FairyListFrame
wait 0.5
slow 0.8
press FairyListFrame/useAll
wait 2
press FairyListFrame/promoteBtn
wait 0.5
image FariyPromoteSkillListFrame/hole2 "skill_wings"
wait 1.5
press "FariyPromoteSkillListFrame/Ember Song/act"
wait 0.4
press FairyPromoteFrame/sure_btn
wait 0.7
press FairyPromoteFrame/sure_btn
sent nothing
tip OPERATION_TOO_BUSY_TRY_LATER
wait 2
hidden FairyPromoteFrame
press FariyPromoteSkillListFrame/hole4
wait 0.4
press FairyAddSlotFrame/sure_btn
wait 0.7
press FairyAddSlotFrame/sure_btn
sent nothing
wait 2
hidden FairyAddSlotFrame
press FariyPromoteSkillListFrame/return
wait 0.5
press FairyListFrame/exchange
wait 0.5
press MagicEquipExchangeFrame/powder_btn
press ConfirmFrame/ok
press MagicEquipExchangeFrame/powder_btn
press ConfirmFrame/ok
sent nothing
wait 2
press MagicEquipExchangeFrame/return
wait 0.5

# a second tap on a skill leaves it in the slot that was chosen for it
press FairyListFrame/skillIcon_4
wait 0.5
press "FairySkillListFrame/Thorn Dance/act"
sent C2G_FAIRY_SET_SKILL {"fairyEntryId": 601, "pos": 4, "skillId": 7061}
wait 0.7
press "FairySkillListFrame/Thorn Dance/act"
sent C2G_FAIRY_SET_SKILL {"fairyEntryId": 601, "pos": 4, "skillId": 7061}
wait 2
press FairySkillListFrame/return
wait 0.5
image FairyListFrame/skillIcon_4 "skill_claws"

# a pearl is washed, and then another one: the first result waits for an answer
press FairyListFrame/pearlBtn
press FairyPearlFrame/pearl2
press FairyPearlFrame/rebuild_btn
press FairyPearlRebuildFrame/recast_btn
wait 1
press ConfirmFrame/ok
press FairyPearlRebuildFrame/return
press FairyPearlFrame/pearl1
press FairyPearlFrame/rebuild_btn
press FairyPearlRebuildFrame/recast_btn
press ConfirmFrame/ok
wait 2
text FairyPearlRebuildFrame/now "Health+528"
press FairyPearlRebuildFrame/cancel_btn
press ConfirmFrame/ok
sent C2G_FAIRY_PEARL_RECAST_CANCEL {"index": 2}
wait 2
text FairyPearlRebuildFrame/now "Attack+234, Critical hits+0.2808%"
text FairyPearlRebuildFrame/recast/item_count "11/1"
