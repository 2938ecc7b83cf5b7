game
wait 0.5
server G2C_CAMPAIGN_PASSED {"stages": [1024]}
server G2C_FIGHT_BEGIN {"record": {"fighters": [{"combatId": 1, "pos": 1, "entry": 115}, {"combatId": 2, "side": 2, "pos": 1, "type": 2, "entry": 101}], "events": [{"what": 3, "actor": 1, "target": 2, "value": 640, "left": 210}, {"what": 3, "actor": 2, "target": 1, "critical": 1, "value": 95, "left": 700}, {"what": 3, "actor": 1, "target": 2, "value": 210}, {"what": 12, "target": 2}, {"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 1}}
wait 1.5
tap 320 20
wait 0.2
press FightPrizeFrame/record
wait 1
