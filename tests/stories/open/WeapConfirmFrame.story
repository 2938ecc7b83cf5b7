item 40070 12
game
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow7_1_button
wait 0.5
press CampaignInfoFrame/MOP_UP
wait 1.5
