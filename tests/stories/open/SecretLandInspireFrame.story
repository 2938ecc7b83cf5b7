game
server G2C_BOSS_EVENT {"event": 2, "inside": true, "openTime": 1, "round": 1, "roundEnd": 9999999999, "waitUntil": 9999999999}
open SecretLandInspireFrame
