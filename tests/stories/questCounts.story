# How far a quest has come can be read, whatever the number, and all that it pays.
game
server G2C_TASK_TALKS {"talks": [{"npcId": 1, "taskId": 132, "status": 2, "count": 18}]}
text TaskTraceFrame/row1/text "Begin 19 runs of the trials  18/19"
server G2C_TASK_TALKS {"talks": [{"npcId": 3, "taskId": 306, "status": 4, "count": 60}]}
open TaskFrame
wait 0.6
shown TaskFrame/row1/prizes/item4
press TaskFrame/return
wait 0.6
press TaskTraceFrame/row1
wait 6
shown TaskDialogue/prizes/item4
