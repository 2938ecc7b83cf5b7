game
open FairyListFrame
press FairyListFrame/FAIRY_TAB_GEAR
press FairyListFrame/equipResonanceBtn
wait 0.3
