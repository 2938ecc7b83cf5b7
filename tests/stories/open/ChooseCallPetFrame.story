game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
drag ItemBeiBaoFrame/daoju_wnd/row3/image ItemBeiBaoFrame/daoju_wnd/row2/image
wait 1
press ItemBeiBaoFrame/daoju_wnd/row5/use_btn
wait 0.5
press ChooseCallPetFrame/row2/pet_image
