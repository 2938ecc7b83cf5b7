game
open FairyListFrame
press FairyListFrame/promoteBtn
wait 0.5
press FariyPromoteSkillListFrame/lock_btn
wait 0.5
