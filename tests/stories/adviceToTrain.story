# Weak pets are trained before the fight, and the stage is there again.
passed 1047
game
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow7_1_button
wait 0.5
press CampaignInfoFrame/fight
question FRAME_TIPS_PET_COUNT
press ConfirmFrame/ok
wait 0.5
press "EmbattleFrame/Oak Stag"
press EmbattleFrame/sure_btn
wait 0.7
press CampaignInfoFrame/fight
question FRAME_TIPS_PET_LEVEL
press ConfirmFrame/ok
wait 0.5
hidden CampaignInfoFrame
text ImmolationFrame/card/name "Ash Fox"
shown ImmolationFrame/feed_btn/btnTips
press ImmolationFrame/feed_btn
sent C2G_PET_FEED {"entry": 101, "biscuits": 1}
press ImmolationFrame/close_btn
wait 1
shown CampaignInfoFrame/fight
