# Whoever is called into a battle before his piece is forged is told that he has it.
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
