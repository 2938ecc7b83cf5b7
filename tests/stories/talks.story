# Over the head of an NPC stands what can be talked about: quests, the finished first, and what else is done there.
game
wait 0.5
image map/npc1/button1 dun_lineup
hidden map/npc1/button3
server G2C_TASK_TALKS {"talks": [{"npcId": 1, "taskId": 101, "status": 2}, {"npcId": 1, "taskId": 102, "status": 4}, {"npcId": 2, "taskId": 201, "status": 4}]}
image map/npc1/button1 renWu_done
image map/npc1/button2 renWu_underWay
image map/npc1/button3 dun_lineup
hidden map/npc1/button5
press map/npc1/button1
text TaskDialogue/name "Behind the hedge"
sent nothing
back
press map/npc1/button3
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
press map/npc1/button3
sent C2G_TASK_TEAM_TALK {"npcId": 1}
