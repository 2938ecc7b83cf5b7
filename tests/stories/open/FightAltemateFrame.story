game
wait 0.5
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "left": {"commands": true, "assists": [{"skillId": 9006}]}, "fighters": [{"combatId": 1, "pos": 1, "entry": 101, "health": 900}, {"combatId": 2, "pos": 0, "entry": 102}, {"combatId": 3, "pos": 0, "entry": 115}, {"combatId": 4, "side": 2, "pos": 1, "type": 2, "entry": 138, "health": 5000}], "events": [{"what": 0, "target": 1, "value": 1, "left": 900, "most": 900}]}}
wait 4
