# Over the head of an NPC stands what can be talked about: quests, the finished first, and what else is done there.
game
wait 0.5
image map/NpcHeadFrame/button1 dun_lineup
hidden map/NpcHeadFrame/button3
server G2C_TASK_TALKS {"talks": [{"npcId": 1, "taskId": 5, "status": 2}, {"npcId": 1, "taskId": 6, "status": 4}, {"npcId": 2, "taskId": 7, "status": 4}]}
image map/NpcHeadFrame/button1 baoXiang_taskDone
image map/NpcHeadFrame/button2 shu_taskUnderWay
image map/NpcHeadFrame/button3 dun_lineup
hidden map/NpcHeadFrame/button5
press map/NpcHeadFrame/button1
tip WINDOW_NOT_OPEN
sent nothing
press map/NpcHeadFrame/button3
wait 0.5
shown EmbattleFrame
press EmbattleFrame/return
wait 1
# a captain's talk counts for his team
press SecondMenuButton/more_btn
press SecondMenuFrame/team
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Alder/choose_btn
wait 0.5
press TeamMemberFrame/return
wait 0.5
press SecondMenuButton/more_btn
wait 0.5
press map/NpcHeadFrame/button3
sent C2G_TASK_TEAM_TALK {"npcId": 1}
