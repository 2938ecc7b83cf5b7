game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
drag ItemBeiBaoFrame/daoju_wnd/row4/image ItemBeiBaoFrame/daoju_wnd/row3/image
wait 1
press ItemBeiBaoFrame/daoju_wnd/row6/use_btn
wait 0.5
press ChooseCallPetFrame/row2/pet_image
