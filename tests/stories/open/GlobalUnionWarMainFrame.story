game
server G2C_UNION_WAR {"global": true, "inside": true, "state": {"stage": 3, "next": 1}}
