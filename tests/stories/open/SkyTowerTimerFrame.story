game
server G2C_DAILY_ENTER_FLOOR {"currentFloor": 5}
server G2C_FIGHT_BEGIN {"record": {"type": 13}}
wait 1
