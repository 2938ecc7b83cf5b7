# Who lends an empty lineup to others is told, and the editor comes back. Who goes where nobody fights without a pet is
# asked until one stands there. Who owns none is not held.
game
open LegionStrongManFrame
wait 0.5
press LegionStrongManFrame/change_btn
wait 0.5
press EmbattleFrame/pet5
press EmbattleFrame/pet4
press EmbattleFrame/pet3
press EmbattleFrame/pet2
press EmbattleFrame/pet1
press EmbattleFrame/sure_btn
wait 0.3
tip HUNDUNSHIJIE21
wait 0.3
shown EmbattleFrame/sure_btn
press EmbattleFrame/return
wait 0.5
hidden EmbattleFrame
press LegionStrongManFrame/close_btn
wait 0.5

server G2C_PUZZLE_PALACE {"inside": true, "activityStage": 2, "activityEndTime": 1700003000, "curFloor": 3}
wait 1
press PuzzlePalaceMainFrame/lineup
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
question HUNDUNSHIJIE21
press ConfirmFrame/ok
wait 0.5
server G2C_PETS {"pets": []}
press EmbattleFrame/return
wait 0.5
hidden ConfirmFrame
hidden EmbattleFrame
