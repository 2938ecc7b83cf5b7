game
server G2C_FESTIVAL_SPRING {"stime": 1699900000, "etime": 1700500000}
server G2C_FESTIVAL_MONEY_TREE {"playerName": "Bryony", "totalGold": 1200, "end": 1700500000}
open SprFesMonTreeShakeFrame
