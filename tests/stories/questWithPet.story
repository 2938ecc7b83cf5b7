# The list of quests, too, shows the pet that joins the hero as thanks.
game
server G2C_TASK_TALKS {"talks": [{"npcId": 11, "taskId": 901, "status": 2}, {"npcId": 1, "taskId": 101, "status": 2}]}
press TaskTraceFrame/all
wait 0.5
shown "TaskFrame/Stolen supper/pet"
hidden "TaskFrame/The shut road/pet"
