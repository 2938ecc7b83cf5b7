# The ranking of those who hold mines begins anew on Monday, and shows them again before the player opens it anew.
time 438380
game
open RelicFrame
wait 0.5
press RelicFrame/legion_time_btn
wait 0.5
press RelicLegionPrizeFrame/rank_btn
wait 0.5
shown RelicLegionTimeRankFrame/row1
wait 30
text RelicLegionTimeRankFrame/scroll/none RELIC_NO_RANKS
wait 60
shown RelicLegionTimeRankFrame/row1
