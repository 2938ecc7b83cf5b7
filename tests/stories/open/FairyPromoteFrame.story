game
open FairyListFrame
press FairyListFrame/promoteBtn
wait 0.5
press FariyPromoteSkillListFrame/row1/act
wait 0.5
