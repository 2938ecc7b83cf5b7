game
server G2C_BOSS_EVENT {"event": 0, "inside": true, "openTime": 1, "round": 1, "roundEnd": 1700086300, "waitUntil": 1700086300}
open InspireSkillUpdateFrame
