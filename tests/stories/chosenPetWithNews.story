# A red dot leaves the tick of the chosen pet in sight.
game
server G2C_TASK_TALKS {"talks": [{"npcId": 4, "taskId": 403, "status": 2}]}
wait 0.5
press TaskTraceFrame/row1
wait 0.5
shown "SubordinateInfoFrame/Opal Serpent/icon/tick"
place "SubordinateInfoFrame/Opal Serpent/btnTips" 439 551
press "SubordinateInfoFrame/Ash Fox"
place "SubordinateInfoFrame/Opal Serpent/btnTips" 439 518
