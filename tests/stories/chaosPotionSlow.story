# A potion that is bought in the world of chaos is drunk as soon as it comes, however slow the line is, and however often
# its button is pressed.
item 40002 28
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 1
press BrokenHistroyLayer/potions
wait 0.5
press BHDoubleUseFrame/sure_btn
wait 0.6
slow 1.7
press BHDoubleBuyFrame/sure_btn
wait 1
server G2C_RESULT {"code": 10022, "arguments": ["Anna"]}
wait 2.1
press BHDoubleBuyFrame/sure_btn
tip OPERATION_TOO_BUSY_TRY_LATER
wait 4
hidden BHDoubleBuyFrame
press BrokenHistroyLayer/potions
wait 0.5
press BHDoubleUseFrame/choice2
press BHDoubleUseFrame/sure_btn
question CHAOS_POTION_ENDS
