game
server G2C_MAP_ENTER {"mapId": 50343, "x": 640, "y": 1000}
server G2C_BOSS_EVENT {"event": 2, "inside": true, "openTime": 1700000000, "damage": 15850, "allDamage": 5140000, "rank": 4, "fights": 3, "round": 1, "roundEnd": 1700001200, "waitUntil": 1700000060, "enemies": 24, "uncovered": 1}
