# What a sweep has brought is there to be read after the battle that the player has begun meanwhile.
item 40070 5
game
server G2C_CAMPAIGN_PASSED {"stages": [1001, 1002, 1003, 1004], "stars": [1, 1, 1, 2]}
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow1_3_button
wait 0.5
slow 1
press CampaignInfoFrame/MOP_UP
wait 0.3
press WeapConfirmFrame/once_btn
wait 0.4
press CampaignInfoFrame/fight
wait 4
hidden ConfirmFrame
slow 0
fought
wait 1
question "Sweeps: 1#br+38 XP, 320 coins#brFound: Plain Boots"
