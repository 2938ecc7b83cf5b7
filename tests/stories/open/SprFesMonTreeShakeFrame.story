game
server G2C_FESTIVAL_MONEY_TREE {"playerName": "Bryony", "totalGold": 1200, "end": 9999999999}
open SprFesMonTreeShakeFrame
