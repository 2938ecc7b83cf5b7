# Whoever has cleared the dead field reads at its door that there is nothing left for this week.
hero level 70
keeps instances {"runs": [{"instance": 1, "week": 99999, "layer": 11}]}
time 332400
game
open AbsoZoneFrame
wait 1
grey AbsoZoneFrame/enter
press AbsoZoneFrame/enter
tip RESULT_INSTANCE_CLEARED
