# How far a quest has come can be read, whatever the number.
game
server G2C_TASK_TALKS {"talks": [{"npcId": 1, "taskId": 132, "status": 2, "count": 18}]}
text TaskTraceFrame/row1/text "Begin 19 runs of the trials  18/19"
