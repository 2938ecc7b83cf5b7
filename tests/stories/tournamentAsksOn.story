# When the time to get ready is over, the arena of all servers asks how things stand until it hears of the next game.
game
abroad wudou
server G2C_WUDOU_PREPARE {"kind": 2, "matchRound": 4, "isWait": 1, "leftTime": 1700000020, "isReady": true, "self": {"id": 2000009, "members": [{"id": 2000009, "name": "Rowan", "body": 101, "level": 38}]}}
wait 4
shown GlobalWarfareHouseFrame/time
ready GlobalWarfareHouseFrame/ready
sent nothing
wait 20
sent C2G_WUDOUSERVER_GET_PREPARE {}
# between two games there is nothing to choose
server G2C_WUDOU_PREPARE {"kind": 2, "matchRound": 3, "self": {"id": 2000009}}
grey GlobalWarfareHouseFrame/ready
press GlobalWarfareHouseFrame/ready
tip WARFARE_DENGDAIZHUNBEI2
