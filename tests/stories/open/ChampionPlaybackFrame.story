game
open ChampionRecodeFrame
wait 0.5
server G2C_FIGHT_CHAMPION_RECORD {"records": [{"id": 1, "ownerID": 5, "playerInfo": {"name": "Finn Teal", "level": 14, "force": 2996, "body": 102}, "selfInfo": {"name": "Rowan", "level": 38, "force": 13470, "body": 101}}]}
press ChampionRecodeFrame/replay
wait 0.5
