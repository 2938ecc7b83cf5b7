game
server G2C_PUZZLE_PALACE {"inside": true, "activityStage": 2, "activityEndTime": 1700001200, "curFloor": 17, "bestFloor": 17}
wait 0.5
press PuzzlePalaceMainFrame/prize
wait 0.5
