game
open ItemBeiBaoFrame
wait 1.5
press ItemBeiBaoFrame/Equip_wnd1/row1/bg_label
