game
open FairyListFrame
press FairyListFrame/remake
wait 0.5
