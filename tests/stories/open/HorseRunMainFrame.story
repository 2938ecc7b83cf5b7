game
server G2C_MAP_ENTER {"mapId": 50351, "x": 640, "y": 760}
# the realm, where nobody rides now, answers later
slow 0.9
server G2C_RUNRUNRUN_STATE {"state": {"bigState": 3, "smallState": 2, "runTime": 1700000200}, "inside": true}
server G2C_RUNRUNRUN_MATCH {"race": {"riders": [{"id": 1, "name": "Bryony", "body": 136, "at": 14200}, {"id": 2, "name": "Ulric", "body": 125, "at": 13100}, {"id": 3, "name": "Elspeth", "body": 101, "at": 12700}, {"id": $hero, "name": "Rowan", "body": 101, "at": 12000, "chooseList": [{"id": 1, "left": 1}, {"id": 3, "left": 2}], "pickList": [{"id": 1, "left": 2}, {"id": 2, "left": 1}]}, {"id": 5, "name": "Viggo", "body": 116, "at": 11300}, {"id": 6, "name": "Odette", "body": 120, "at": 10400}, {"id": 7, "name": "Wendel", "body": 138, "at": 9800}, {"id": 8, "name": "Thea", "body": 136, "at": 9000}]}}
wait 1
