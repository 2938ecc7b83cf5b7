game
server G2C_ZHENXING_QUERY_INFO {"open": true, "mySide": 2, "nwCount": 9, "mvCount": 8}
server G2C_ZHENXING_RECORD {"records": [{"winSide": 1, "lostSide": 2, "winName": "Bryony", "lostName": "Falk", "liansha": 1, "point": 10}, {"winSide": 2, "lostSide": 1, "winName": "Rowan", "lostName": "Bryony the Unconquered", "liansha": 12, "zhongjiels": 11, "point": 52}]}
server G2C_ZHENXING_UPDATE {"nwInfo": {"count": 9, "point": 174, "rankList": [{"name": "Bryony", "point": 66}, {"name": "Ulric", "point": 58}]}, "mvInfo": {"count": 8, "point": 1199, "rankList": [{"name": "Rowan", "point": 1040}]}, "lastWinInfo": {"win": 2, "name": "Rowan", "maxKill": 12}, "myInfo": {"mySide": 2, "maxKill": 12, "winCount": 12, "point": 1040, "kill": 14, "ready": 0}, "endTime": 1701000000}
server G2C_ZHENXING_ENTER {}
wait 1
