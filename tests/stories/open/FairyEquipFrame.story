game
open FairyListFrame
press FairyListFrame/menu2
press FairyListFrame/gear1
wait 0.3
