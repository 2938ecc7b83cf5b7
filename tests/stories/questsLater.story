# A quest that comes later names the level of its own, not that at which its feature has opened.
hero level 20
game
server G2C_TASK_TALKS {"talks": [{"npcId": 4, "taskId": 406, "status": 1}, {"npcId": 1, "taskId": 120, "status": 1}, {"npcId": 2, "taskId": 201, "status": 2}]}
press TaskTraceFrame/all
wait 0.5
text "TaskFrame/What friends do/goal" TASK_FROM_LEVEL 51
text "TaskFrame/Back to school/goal" FEATURE_FROM_LEVEL "Teachers and pupils" 30
