# The screens before fights that are no stages: an activity's, a pet's task and a floor of the sky tower.
game
before activity
text ActivityFightFrame/consume "2 tries left today"
# the activity has a lineup of its own, and nobody stands in it
press ActivityFightFrame/fight
tip TEXT_TIPS_NO_PET
shown ActivityFightFrame
press ActivityFightFrame/return
wait 0.5
hidden ActivityFightFrame
before task
hidden CampaignInfoFrame/MOP_UP
press CampaignInfoFrame/fight
question FRAME_TIPS_PET_COUNT
# the task's fight is still there after the trip
press ConfirmFrame/ok
wait 0.5
press EmbattleFrame/return
wait 0.7
hidden CampaignInfoFrame/MOP_UP
press CampaignInfoFrame/fight
press ConfirmFrame/cancel
tip "fight"
hidden CampaignInfoFrame
# the tower's own screen decides what follows
before tower
text CampaignInfoFrame/fast_pass_player "For the first to clear it: Star stonex2,Diamondsx50,Stamina potionx3"
press CampaignInfoFrame/fight
tip "fight"
press CampaignInfoFrame/return
tip "back"
shown CampaignInfoFrame
