# The quest to wake a star leads to a pet that the hero has the star stones for, not to the first one.
passed 1020
game
server G2C_TASK_TALKS {"talks": [{"npcId": 4, "taskId": 403, "status": 2}]}
wait 0.5
press TaskTraceFrame/row1
wait 0.5
press SubordinateInfoFrame/star_btn
wait 0.5
press BreakThroughFrame/sure_btn
sent C2G_PET_BREAK_THROUGH {}
wait 2
press BreakThroughFrame/close_btn
wait 0.5
press SubordinateInfoFrame/return
wait 0.5
