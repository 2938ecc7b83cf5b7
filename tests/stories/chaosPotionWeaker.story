# While a stronger potion works, the server leaves a weaker one in the bag, and nobody is sold another. Whoever has no
# tools reads where some are.
item 40002 28
item 40031 1
item 40032 1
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
press BHDoubleUseFrame/choice2
press BHDoubleUseFrame/sure_btn
wait 1
press BrokenHistroyLayer/potions
wait 0.5
grey BHDoubleUseFrame/sure_btn
press BHDoubleUseFrame/sure_btn
sent C2G_ITEM_USE
tip RESULT_CHAOS_STRONGER
server G2C_ITEMS {"all": true}
wait 0.5
press BrokenHistroyLayer/potions
wait 0.5
press BHDoubleUseFrame/sure_btn
tip RESULT_CHAOS_STRONGER
sent nothing
wait 0.5
hidden BHDoubleBuyFrame
press BHDoubleUseFrame/close_btn
wait 0.5
grey BrokenHistroyToolFrame/tools_btn
press BrokenHistroyToolFrame/tools_btn
tip CHAOS_NO_TOOLS
