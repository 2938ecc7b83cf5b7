game
open SpaceTimeFrame
drag SpaceTimeFrame/scroll SpaceTimeFrame/recruit
press "SpaceTimeFrame/Thorn Wolf"
wait 1
