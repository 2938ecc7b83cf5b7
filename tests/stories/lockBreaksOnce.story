# A stage that opens breaks its lock once, also when the server tells of better stars meanwhile.
game
server G2C_CAMPAIGN_PASSED {"stages": [1001], "stars": [1]}
press MainMenuFrame/campaign_btn
wait 0.5
server G2C_CAMPAIGN_PASSED {"stages": [1001, 1002], "stars": [1, 1]}
server G2C_CAMPAIGN_PASSED {"stages": [1001, 1002], "stars": [1, 3]}
wait 3
press CopyCardFrame/pageWindow1_3_button
shown CampaignInfoFrame
