# Once the player has taken advice, the next search for tickets hides the map. It comes back when he gives up.
passed 1012
game
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow2_6_button
wait 0.5
press CampaignInfoFrame/fight
press ConfirmFrame/ok
wait 0.5
press "EmbattleFrame/Oak Stag"
press EmbattleFrame/sure_btn
wait 0.7
press CampaignInfoFrame/return
wait 0.5
press CopyCardFrame/pageWindow2_1_button
wait 0.5
server G2C_ITEMS {"all": true, "changed": []}
press CampaignInfoFrame/MOP_UP
wait 0.5
hidden CampaignInfoFrame
press FunTipsFrame/close_btn
wait 0.7
# and when he has been where they are sold
press CampaignInfoFrame/MOP_UP
wait 0.5
press FunTipsFrame/row1/go_btn
wait 0.7
hidden CampaignInfoFrame
back
wait 0.7
press CampaignInfoFrame/return
wait 0.5
shown CopyCardFrame
