# What the screen of the palace makes of what the server says.
game
server G2C_PUZZLE_PALACE {"inside": true, "activityStage": 2, "activityEndTime": 1700000303, "curFloor": 20, "bestFloor": 20}
wait 3
text ScreenTipsFrame/msg PUZZLE_PALACE_CONTENT24
hidden PuzzlePalaceMainFrame/prize
hidden PuzzlePalaceMainFrame/shade
server G2C_PUZZLE_PALACE {"inside": true, "activityStage": 2, "activityEndTime": 1700000008, "curFloor": 20, "bestFloor": 20, "havePrize": 1}
press PuzzlePalaceMainFrame/prize
sent C2G_PUZZLE_PALACE_PRIZE {}
wait 5
text PuzzlePalaceMainFrame/clock PUZZLE_PALACE_CONTENT6
grey PuzzlePalaceMainFrame/door1

# before the beginning nobody walks, and the shade stays when the time is over
server G2C_PUZZLE_PALACE {"inside": true, "activityStage": 1, "activityEndTime": 1700000011, "curFloor": 1, "restEnd": 1700000900}
hidden PuzzlePalaceMainFrame/clear
wait 5
text PuzzlePalaceMainFrame/shade_text PUZZLE_PALACE_CONTENT6
shown PuzzlePalaceMainFrame/shade_text

# a rest ends by itself, or for diamonds
server G2C_PUZZLE_PALACE {"inside": true, "activityStage": 2, "activityEndTime": 1700003000, "curFloor": 3, "restEnd": 1700000026}
press PuzzlePalaceMainFrame/clear
sent C2G_PUZZLE_PALACE_CLEAR {}
wait 20
hidden PuzzlePalaceMainFrame/clear
hidden PuzzlePalaceMainFrame/shade

# an own skill that rests, and a found one in the second place
server G2C_PUZZLE_PALACE {"inside": true, "activityStage": 2, "activityEndTime": 1700003000, "curFloor": 3, "mySkill": 1700000120, "getSkill": [0, 4]}
press PuzzlePalaceMainFrame/skill1
tip PUZZLE_PALACE_CONTENT17
sent nothing
press PuzzlePalaceMainFrame/skill2
sent nothing
press PuzzlePalaceMainFrame/skill3
sent C2G_PUZZLE_PALACE_SKILL {"index": 2}
server G2C_PUZZLE_PALACE_BUFFS {"buffs": [{"key": "rmjas", "end": 1700000050}]}
press PuzzlePalaceMainFrame/skill3
tip PUZZLE_PALACE_CONTENT30
sent nothing
shown PuzzlePalaceMainFrame/buff
wait 22
hidden PuzzlePalaceMainFrame/buff

# who is near: the list comes and goes, and closes when nobody is left
press PuzzlePalaceMainFrame/btn
tip BROKENHISTROY_FUJINMEIREN
hidden PuzzlePalaceMainFrame/list_window
server G2C_PUZZLE_PALACE_PEOPLE {"people": [{"id": 5, "name": "Alder", "art": 103, "level": 40, "status": 127, "x": 170, "y": 560}]}
press PuzzlePalaceMainFrame/btn
wait 0.5
shown PuzzlePalaceMainFrame/list_window
image "PuzzlePalaceMainFrame/Alder/status4" TB_duiZhang
press PuzzlePalaceMainFrame/btn
wait 0.5
hidden PuzzlePalaceMainFrame/list_window
press PuzzlePalaceMainFrame/btn
wait 0.5
server G2C_PUZZLE_PALACE_PEOPLE {"people": []}
press PuzzlePalaceMainFrame/row1
tip CHAT_ERROR_MUBIAO
wait 0.5
hidden PuzzlePalaceMainFrame/list_window

# a notice moves the strips down
place PuzzlePalaceMainFrame/leave 552 175
notice PUZZLE_PALACE_CONTENT24
wait 1
place PuzzlePalaceMainFrame/leave 552 225

# its windows close with it
press PuzzlePalaceMainFrame/prize
wait 0.5
shown PuzzlePalacePrizeFrame
server G2C_PUZZLE_PALACE {"inside": false}
wait 0.5
hidden PuzzlePalaceMainFrame
hidden PuzzlePalacePrizeFrame
shown MainMenuFrame
