game
open ItemBeiBaoFrame
wait 1.5
press ItemBeiBaoFrame/Equip_wnd1/Scroll/content/row1/bg_label
