hero saveRecord {"relicMineFailed": [{"place": {"relicAreaID": 1, "relicID": 2}, "roleId": 900002, "name": "Edda", "end": 4000000000, "relicType": 2, "body": 101, "level": 48, "force": 9000, "ownBody": 122, "ownForce": 12000}]}
game
open RelicDefendListFrame
wait 0.5
press RelicDefendListFrame/row1/bg
wait 0.5
