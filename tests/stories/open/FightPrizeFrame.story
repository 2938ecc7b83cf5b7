game
wait 0.5
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 1, "commonList": {"star": 3, "plrExp": 140, "funds": 320, "petExp": [{"entry": 101, "before": 20, "gained": 140}, {"entry": 102, "before": 10, "gained": 140}, {"entry": 138, "before": 90, "gained": 140}, {"entry": 115, "before": 50, "gained": 140}, {"entry": 122, "before": 10, "gained": 140}, {"entry": 139, "before": 10, "gained": 240}], "alteExp": [{"entry": 136, "before": 3, "gained": 70}], "itemList": [{"entry": 40001, "count": 3}, {"entry": 1003}, {"entry": 60001, "count": 2}], "starItem": 61001}}}
wait 8
