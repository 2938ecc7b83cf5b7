# A newcomer takes his first quest, does it, and is paid.
newcomer
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
press LoginRoleListFrame/enter
wait 0.3
image map/npc1/button1 renWu_offered
press TaskTraceFrame/row1
wait 0.3
text TaskDialogue/title "Old Maren"
text TaskDialogue/go TASK_ACCEPT
# a second tap is not for the way that the same button shows then
twice TaskDialogue/go
sent C2G_TASK_ACCEPT {"taskId": 101}
wait 0.5
image map/npc1/button1 renWu_underWay
text TaskDialogue/goal "Clear Stage 1-1  0/1"
# the quest leads to its stage
press TaskDialogue/go
wait 4
hidden TaskDialogue
press CopyCardFrame/pageWindow1_1_button
wait 0.5
press CampaignInfoFrame/fight
wait 50
press FightPrizeFrame/return
wait 3
press CopyCardFrame/return
wait 1
# back on the map, the reward waits, and then the next quest
image map/npc1/button1 renWu_done
press map/npc1/button1
wait 0.3
text TaskDialogue/go TASK_EDIT_ACCEPT
press TaskDialogue/go
sent C2G_TASK_FINISH {"taskId": 101}
wait 0.3
shown FightAwardFrame
# the reward has brought a level, which is celebrated here as after a battle
text HeroLevelUpFrame/level "Lv.2"
wait 0.4
tap 320 900
text TaskDialogue/name "Behind the hedge"
press TaskDialogue/close_btn
press TaskTraceFrame/all
wait 0.5
shown TaskFrame
# a second tap, where the list has been, does not close what it leads to
twice "TaskFrame/Behind the hedge/go"
wait 0.5
shown TaskDialogue
# whoever is asked for one stage has won it or not, however many came before
press TaskDialogue/go
wait 0.3
text TaskDialogue/goal "Clear Stage 1-2  0/1"
