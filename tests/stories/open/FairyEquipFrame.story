game
open FairyListFrame
press FairyListFrame/FAIRY_TAB_GEAR
press FairyListFrame/gear1
wait 0.3
