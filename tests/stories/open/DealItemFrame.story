game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
press ItemBeiBaoFrame/daoju_wnd/row3/batch_btn
