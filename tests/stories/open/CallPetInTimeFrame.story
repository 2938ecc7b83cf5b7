game
server G2C_RECHARGE_OFFERS {"offers": [{"key": "CallPetInTime", "etime": 1700500000, "pets": [{"entry": 108, "percent": 50}, {"entry": 125, "percent": 70}, {"entry": 140, "percent": 80}]}]}
open CallPetInTimeFrame
