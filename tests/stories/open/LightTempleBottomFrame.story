game
server G2C_LIGHT_TEMPLE {"inside": true, "players": 20, "end": 1700086300, "updateTime": 1700086300}
