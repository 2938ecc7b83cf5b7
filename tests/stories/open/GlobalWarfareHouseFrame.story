game
abroad wudou
server G2C_WUDOU_PREPARE {"kind": 2, "matchRound": 4, "isWait": true, "isReady": true, "leftTime": 1700090000, "self": {"id": 2000009, "members": [{"id": 2000009, "name": "Rowan", "body": 101, "level": 38}]}, "myWinCount": 1}
