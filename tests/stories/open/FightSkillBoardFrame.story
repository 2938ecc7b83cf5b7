game
wait 0.5
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "fighters": [{"combatId": 1, "pos": 1, "entry": 102}, {"combatId": 2, "pos": 4, "entry": 107}], "events": [{"what": 0, "target": 1, "value": 1, "left": 900, "most": 900}, {"what": 0, "target": 2, "value": 4, "left": 900, "most": 900}]}}
server G2C_FIGHT_EVENTS {"until": 9000, "events": [{"time": 100, "what": 2, "actor": 1, "skill": 202, "value": 1}, {"time": 700, "what": 2, "actor": 2, "skill": 203, "value": 1}]}
wait 1.7
