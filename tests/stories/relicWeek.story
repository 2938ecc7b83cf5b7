# The ranking of those who hold mines begins anew on Monday, and shows them again before the player opens it anew.
time 438380
game
open RelicFrame
wait 0.5
press RelicFrame/legion_time_btn
wait 0.5
press RelicLegionPrizeFrame/rank_btn
wait 0.5
text RelicLegionTimeRankFrame/row1/time "40:00:00"
wait 30
text RelicLegionTimeRankFrame/row1/time "00:00:01"
wait 60
text RelicLegionTimeRankFrame/row1/time "00:00:42"
