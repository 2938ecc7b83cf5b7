game
wait 0.5
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "fighters": [{"combatId": 1, "pos": 1, "entry": 102}, {"combatId": 2, "side": 2, "pos": 1, "type": 2, "entry": 107}], "skills": [{"id": 202, "ultimate": true}], "events": [{"what": 0, "target": 1, "value": 1, "left": 900, "most": 900}, {"what": 0, "target": 2, "value": 1, "left": 900, "most": 900}]}}
server G2C_FIGHT_EVENTS {"until": 9000, "events": [{"time": 100, "what": 2, "actor": 1, "skill": 202, "value": 1}, {"time": 600, "what": 3, "actor": 1, "target": 2, "skill": 202, "value": 230, "left": 670, "most": 900}, {"time": 700, "what": 3, "actor": 1, "target": 2, "skill": 202, "value": 190, "left": 480, "most": 900}]}
wait 1.2
