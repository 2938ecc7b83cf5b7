# Other servers tell a whole battle at once, or nothing but its result, which may come late.
game
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "events": [{"time": 1200, "what": 1, "value": 1}, {"time": 3000, "what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"won": true, "param": {"fightType": 1}}
wait 2
hidden FightPrizeFrame
wait 2.5
shown FightPrizeFrame

server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011}}
wait 3
server G2C_FIGHT_RESULT {"won": true, "param": {"fightType": 1}}
wait 1.5
shown FightPrizeFrame

server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "events": [{"time": 1000, "what": 15, "value": 1}]}}
wait 5
shown MsgWaitingFrame
server G2C_FIGHT_RESULT {"won": true, "param": {"fightType": 1}}
wait 0.2
hidden MsgWaitingFrame
shown FightPrizeFrame

# one that never comes holds nobody
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "events": [{"time": 1000, "what": 15, "value": 1}]}}
wait 13
shown MainMenuFrame

# nor one that does not go on
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011}}
wait 25
hidden MainMenuFrame
wait 8
shown MainMenuFrame
