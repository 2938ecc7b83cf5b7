game
server G2C_UNION_PVE_MIX {"route": 1, "mykillcount": 3, "allkillcount": 90, "inside": true}
