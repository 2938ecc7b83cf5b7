# A quest that asks for a teacher leads to where one is found.
game
server G2C_TASK_TALKS {"talks": [{"npcId": 1, "taskId": 120, "status": 2, "count": 0}]}
press TaskTraceFrame/row1
wait 1
press FriendsFrame/be_pupil
sent C2G_TEACHER_CANBESTUDENT {}
press FriendsFrame/return
wait 0.5
# and the button shows his friends again
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.5
hidden FriendsFrame/respect
