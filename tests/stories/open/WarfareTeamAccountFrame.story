game
wait 0.5
server G2C_FIGHT_BEGIN {"record": {"type": 6, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 6, "wudouList": [{"roleId": 5, "name": "Sorrel", "head": 115, "level": 41, "power": 18220, "points": 1204}, {"roleId": 6, "name": "Rowan", "head": 101, "level": 38, "power": 14220, "points": 1104}]}}
wait 1
