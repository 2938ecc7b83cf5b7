# Whoever does not see his piece finished is told that he has it: a battle has come between,
hero level 49
game
open JipinMakeFrame
wait 0.5
press JipinMakeFrame/menu2
wait 1
press "JipinMakeFrame/Storm Mask/make_btn"
wait 0.5
press EquipmakehintFrame/make_btn
wait 0.5
fight 1001
tip ITEM_GAIN_TIPS "Storm Mask" 1
fought
wait 1
shown JipinMakeFrame
hidden EquipmakehintFrame
# or he has left before a slow server answers
slow 1
press "JipinMakeFrame/Frost Mask/make_btn"
wait 0.5
press EquipmakehintFrame/make_btn
wait 0.5
press EquipmakehintFrame/close_btn
hidden EquipmakehintFrame
wait 2
tip ITEM_GAIN_TIPS "Frost Mask" 1
