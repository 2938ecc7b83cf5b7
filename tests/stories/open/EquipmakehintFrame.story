hero level 50
game
open JipinMakeFrame
wait 1
press JipinMakeFrame/row1/make_btn
wait 1
