game
open FairyListFrame
press FairyListFrame/skillIcon_4
wait 0.5
