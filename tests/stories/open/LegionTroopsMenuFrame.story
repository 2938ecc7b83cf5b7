game
server G2C_MAP_ENTER {"mapId": 50311, "x": 640, "y": 1000}
server G2C_UNION_PVE_MIX {"route": 1, "mykillcount": 3, "allkillcount": 90, "inside": true}
