game
server G2C_WUDOU_PREPARE {"kind": 0, "matchRound": 4, "self": {"id": 2000009, "members": [{"id": 2000009, "name": "Rowan", "body": 101, "level": 38}]}, "myWinCount": 1}
