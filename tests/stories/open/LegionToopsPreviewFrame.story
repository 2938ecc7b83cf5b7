game
server G2C_UNION_PVE {"closed": [0, 0, 0, 0, 0, 0], "starttime": 1700086400}
open LegionTroopsFrame
wait 0.5
server G2C_UNION_PVE {"closed": [0, 0, 0, 0, 0, 0], "starttime": 1700086400}
press LegionTroopsFrame/route1
