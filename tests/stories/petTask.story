# A pet stands on the map and needs help. Whoever fights for it wins a friend.
game
wait 1
press PetTaskTraceFrame/row1
wait 5
text TaskDialogue/title "Frost Hare"
press TaskDialogue/go
wait 0.5
text TaskDialogue/goal "Drive the wolves away  0/1"
press TaskDialogue/go
wait 0.5
shown CampaignInfoFrame
text CampaignInfoFrame/consume FIGHT_CAMPAIGN_TILIXIAOHAO 0
press CampaignInfoFrame/fight
question FRAME_TIPS_PET_COUNT
press ConfirmFrame/wnd/cancel
sent C2G_TASK_FIGHT {"taskId": 903}
wait 40
press FightPrizeFrame/return
wait 3
press map/npc13/button1
wait 0.3
press TaskDialogue/go
# what else the hero is given does not lie across the new pet's face
wait 1
hidden ActivityLottoPetFrame
wait 2
text ActivityLottoPetFrame/petName "Frost Hare"
press ActivityLottoPetFrame/btnForClose
wait 0.3
