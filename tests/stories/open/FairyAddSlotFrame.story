game
open FairyListFrame
press FairyListFrame/promoteBtn
wait 0.5
press FariyPromoteSkillListFrame/hole4
wait 0.5
