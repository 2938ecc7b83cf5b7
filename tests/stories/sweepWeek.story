# In the week of the forge ten sweeps cost 32 stamina in place of 40.
item 40070 10
time 1036800
passed 1004
hero power 32
game
press MainMenuFrame/campaign_btn
wait 4
press CopyCardFrame/pageWindow1_3_button
wait 0.5
press CampaignInfoFrame/MOP_UP
wait 0.5
press WeapConfirmFrame/tenTimes_btn
sent C2G_CHAMPION_WEAP {"campaignId": 1003, "weapCount": 10}
wait 0.5
text CampaignInfoFrame/ticket "Sweep tickets: 0"
