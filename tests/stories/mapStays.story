# A victory that is told late closes no stage that the player has opened since.
game
server G2C_CAMPAIGN_PASSED {"stages": [1001], "stars": [1]}
press MainMenuFrame/campaign_btn
wait 3
press CopyCardFrame/pageWindow1_1_button
wait 0.5
shown CampaignInfoFrame
server G2C_CAMPAIGN_PASSED {"stages": [1001, 1002], "stars": [1, 1]}
wait 0.5
shown CampaignInfoFrame
back
wait 3
press CopyCardFrame/pageWindow1_3_button
wait 0.5
shown CampaignInfoFrame
