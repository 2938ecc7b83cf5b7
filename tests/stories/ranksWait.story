# Nobody reads that he has no rank, no points or no time before the server has said so.
game
slow 1
open LegionWarfareScoreFrame
wait 0.5
text LegionWarfareScoreFrame/own ""
wait 2
text LegionWarfareScoreFrame/own "Your points: 0  not ranked yet"
press LegionWarfareScoreFrame/return
wait 0.5
open RelicLegionTimeRankFrame
wait 0.5
text RelicLegionTimeRankFrame/own_rank ""
wait 2
text RelicLegionTimeRankFrame/own_rank "Your rank: not ranked yet"
press RelicLegionTimeRankFrame/return
wait 0.5
open RelicLegionPrizeFrame
wait 0.5
text RelicLegionPrizeFrame/need ""
wait 2
text RelicLegionPrizeFrame/state MY_RELIC_TEXT32
press RelicLegionPrizeFrame/return
wait 0.5
open NWWorldChampionScoreFrame
wait 0.5
text NWWorldChampionScoreFrame/own ""
wait 2
text NWWorldChampionScoreFrame/own "Not ranked yet"
press NWWorldChampionScoreFrame/return
wait 0.5
open SkyTowerFrame
wait 0.5
text SkyTowerFrame/renkWnd/myRank ""
wait 2
text SkyTowerFrame/renkWnd/myRank "Not ranked yet"
