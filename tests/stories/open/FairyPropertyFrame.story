game
open FairyListFrame
press FairyListFrame/abilityBtn
wait 0.5
