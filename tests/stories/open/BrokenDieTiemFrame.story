hero saveRecord {"robberPunishTime": 1700003600}
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 0.3
