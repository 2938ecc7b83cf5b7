game
open NationWarFightRecordFrame
wait 0.5
server G2C_GUOZHAN_RECORDS {"battles": [{"videoId": 1700000000, "result": 2, "aimPoint": {"kind": 2, "a": 8, "b": 8}, "attackList": [{"id": 7, "name": "Wendel", "level": 40, "body": 101}]}]}
press NationWarFightRecordFrame/row1/replay
server G2C_GUOZHAN_RECORD_INFO {"report": {"videoId": 1700000000, "fightList": [[{"side": 1, "code": 1, "attacker": 101, "target": 115, "damage": 250}]], "totalResoures": 60, "getResoures": 60}}
wait 0.5
