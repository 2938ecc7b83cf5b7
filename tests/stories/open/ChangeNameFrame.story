game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
press ItemBeiBaoFrame/daoju_wnd/row4/use_btn
