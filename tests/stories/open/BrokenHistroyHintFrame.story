game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50015
wait 0.5
