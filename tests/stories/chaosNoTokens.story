# Whoever has too few tokens for a room hears it as he goes there, and where more can be had.
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50015
wait 0.5
text BrokenHistroyHintFrame/band "38 - 55"
press BrokenHistroyHintFrame/key
wait 0.4
hidden FunTipsFrame
back
wait 0.3
press BrokenHistroyHintFrame/menu4
ready BrokenHistroyHintFrame/team
press BrokenHistroyHintFrame/enter
wait 0.5
ready BrokenHistroyActivityListFrame/row1/enter
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
tip CHAOS_NO_TOKENS
shown FunTipsFrame
hidden EmbattleFrame
