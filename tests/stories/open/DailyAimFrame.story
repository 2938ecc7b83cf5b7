game
server G2C_OPERATE_INFO_LIST {"aims": [{"eventId": 101, "reached": 3}, {"eventId": 102, "reached": 1}, {"eventId": 103, "reached": 1, "claimed": [1]}, {"eventId": 201, "reached": 38}]}
open DailyAimFrame
wait 0.5
