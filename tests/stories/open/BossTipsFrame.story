game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/bosses/item1
wait 0.5
