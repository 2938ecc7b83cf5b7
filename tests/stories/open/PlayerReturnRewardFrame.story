game
open PlayerReturnRewardFrame
wait 0.5
server G2C_PLAYER_RETURN {"award": {"stime": 1699900000, "etime": 1700500000, "data": [{"prizes": [{"entry": 40021, "count": 2}], "state": 1}, {"prizes": [{"entry": 50002, "count": 50}]}]}}
