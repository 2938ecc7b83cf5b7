game
open SpaceTimeFrame
press "SpaceTimeFrame/Thorn Wolf"
wait 1
