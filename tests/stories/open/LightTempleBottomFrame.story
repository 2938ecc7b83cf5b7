game
server G2C_LIGHT_TEMPLE {"inside": true, "players": 20, "end": 9999999999, "updateTime": 9999999999}
