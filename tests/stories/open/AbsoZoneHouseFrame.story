game
server G2C_INSTANCE_FIELD {"instance": 1, "inside": true, "layer": 3, "monsterOrder": 1, "curHp": 700, "maxHp": 1000, "beginTime": 1700000000, "deadLineTime": 1700001500, "skillList": [{"skill": 1}, {"skill": 2, "uses": 1}]}
wait 0.3
