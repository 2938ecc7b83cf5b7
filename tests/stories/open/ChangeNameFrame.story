game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
drag ItemBeiBaoFrame/daoju_wnd/row4/image ItemBeiBaoFrame/daoju_wnd/row3/image
wait 1
press ItemBeiBaoFrame/daoju_wnd/row5/use_btn
