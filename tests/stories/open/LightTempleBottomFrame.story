game
server G2C_MAP_ENTER {"mapId": 50344, "x": 640, "y": 1000}
server G2C_LIGHT_TEMPLE {"inside": true, "players": 20, "blessing": 15, "end": 1700001500, "updateTime": 1700000180, "prizeInfoList": [{"until": 1700000110}, {"big": true, "until": 1700000065}]}
