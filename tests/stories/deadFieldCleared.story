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

# So do the knights, who still tell what their last layer gives.
hero level 70
keeps instances {"runs": [{"instance": 3, "week": 99999, "layer": 11}]}
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/knightCopy
wait 0.5
text KnightCopyFrame/lone_point "x120"
grey KnightCopyFrame/enter
press KnightCopyFrame/enter
tip RESULT_INSTANCE_CLEARED
