hero saveRecord {"relicMineFailed": [{"place": {"relicAreaID": 1, "relicID": 2}, "roleId": 900002, "name": "Edda", "end": 4000000000, "relicType": 2, "body": 101, "level": 48, "force": 9000, "ownBody": 122, "ownForce": 2000}]}
game
open RelicDefendListFrame
wait 0.5
# the thief is still there
server G2C_RELIC_MINE_INFO {"mine": {"place": {"relicAreaID": 1, "relicID": 2}, "playerInfo": {"roleId": 900002, "name": "Edda"}}}
press RelicDefendListFrame/row1/send
wait 0.5
