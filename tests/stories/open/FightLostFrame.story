game
wait 0.5
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "fighters": [{"combatId": 1, "pos": 1, "entry": 115}], "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 1}}
wait 1
