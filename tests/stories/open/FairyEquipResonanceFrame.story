game
open FairyListFrame
press FairyListFrame/menu2
press FairyListFrame/equipResonanceBtn
wait 0.3
