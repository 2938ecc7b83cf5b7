# A server may tell of the places in any order.
game
open RelicLegionTimeRankFrame
wait 1
server G2C_RELIC_MINE_FACT_TIME_INFO {"list": [{"id": 7, "name": "Second", "relicTime": 60}, {"id": 8, "name": "First", "relicTime": 7200}]}
text RelicLegionTimeRankFrame/row1/name "First"
text RelicLegionTimeRankFrame/row2/name "Second"
open KillRankListFrame
wait 1
server G2C_BOSS_RANKS {"event": 0, "players": [{"id": 7, "name": "Second", "damage": 5}, {"id": 8, "name": "First", "damage": 900}]}
text KillRankListFrame/row1/name "First"
text KillRankListFrame/row2/name "Second"
