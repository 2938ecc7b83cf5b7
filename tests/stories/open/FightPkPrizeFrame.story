game
wait 0.5
server G2C_FIGHT_BEGIN {"record": {"type": 2, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 2, "target": {"roleId": 5, "name": "Sorrel", "head": 115, "level": 41}, "pk": {"piece": 40019, "pieceCount": 3, "ticket": 1, "targetStatus": 32}}}
wait 1
