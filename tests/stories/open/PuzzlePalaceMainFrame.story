game
server G2C_PUZZLE_PALACE_PEOPLE {"people": [{"id": 5, "name": "Alder", "art": 103, "level": 40, "status": 5, "x": 170, "y": 560}, {"id": 6, "name": "Greta", "art": 104, "level": 33, "x": 470, "y": 640}]}
server G2C_PUZZLE_PALACE {"inside": true, "activityStage": 2, "activityEndTime": 1700001200, "curFloor": 7, "bestFloor": 7, "havePrize": 1, "getSkill": [1, 3]}
wait 0.5
