game
server G2C_FACTION_PVE_INFO {"starInfo": [{"camp": 12, "stars": 30}]}
open LegionPangaeaFrame
server G2C_FACTION_PVE_INFO {"starInfo": [{"camp": 12, "stars": 30}]}
wait 0.5
server G2C_FACTION_PVE_INFO {"starInfo": [{"camp": 12, "stars": 30}]}
press LegionPangaeaFrame/boss
