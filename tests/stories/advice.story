# Before a fight the player hears how his lineup could be stronger, goes there, and comes back.
passed 1012
game
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow2_6_button
wait 0.5
press CampaignInfoFrame/fight
question FRAME_TIPS_PET_COUNT
sent nothing
back
sent nothing
hidden ConfirmFrame
press CampaignInfoFrame/fight
press ConfirmFrame/ok
wait 0.5
hidden CampaignInfoFrame
hidden CopyCardFrame
press "EmbattleFrame/Oak Stag"
press EmbattleFrame/sure_btn
wait 0.7
shown CampaignInfoFrame/fight
hidden CampaignInfoFrame/sign6
shown CampaignInfoFrame/pet6
press CampaignInfoFrame/fight
question FRAME_TIPS_PET_EQUIP
press ConfirmFrame/cancel
sent C2G_FIGHT_ENTER_CAMPAIGN {"index": 1013}
wait 0.5
hidden CampaignInfoFrame
