game
server G2C_UNION_PVE {"closed": [0, 0, 0, 0, 0, 0], "starttime": 1700003000}
open LegionTroopsFrame
wait 0.5
server G2C_UNION_PVE {"closed": [0, 0, 0, 0, 0, 0], "starttime": 1700003000}
press LegionTroopsFrame/route1
