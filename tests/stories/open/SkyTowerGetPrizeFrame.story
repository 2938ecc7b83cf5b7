game
server G2C_DAILY_ENTER_FLOOR {"currentFloor": 1}
server G2C_SKYTOWER_KEY {"boxFloor": 5}
server G2C_FIGHT_BEGIN {"record": {"type": 13, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 13}}
wait 3.5
press FightPrizeFrame/return
wait 0.3
