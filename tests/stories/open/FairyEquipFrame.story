game
open FairyListFrame
press FairyListFrame/FAIRY_TAB_GEAR
press FairyListFrame/equip_wuQi_icon
wait 0.3
