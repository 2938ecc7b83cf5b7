game
server G2C_BOSS_EVENT {"event": 0, "inside": true, "openTime": 1, "round": 1, "roundEnd": 9999999999, "waitUntil": 9999999999}
server G2C_RESULT {"code": 33108, "arguments": ["Una Dale"]}
