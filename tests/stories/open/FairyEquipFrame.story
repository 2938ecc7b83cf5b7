game
open FairyListFrame
press FairyListFrame/menu2
press FairyListFrame/equip_wuQi_icon
wait 0.3
