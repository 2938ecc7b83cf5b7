game
server G2C_FESTIVAL_SPRING {"stime": 1, "etime": 9999999999}
server G2C_FESTIVAL_MONEY_TREE {"playerName": "Bryony", "totalGold": 1200, "end": 9999999999}
open SprFesMonTreeShakeFrame
