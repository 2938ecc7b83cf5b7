game
open FairyListFrame
press FairyListFrame/promoteBtn
wait 0.5
