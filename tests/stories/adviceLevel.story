# Pets far below their enemies are led to what they can eat. From there, and from a pet's card, the fight comes back.
item 40342 20
game
press MainMenuFrame/campaign_btn
wait 1
press CopyCardFrame/pageWindow7_2_button
wait 0.5
press CampaignInfoFrame/card4
wait 0.5
shown AbilityInfoFrame
back
wait 0.5
press CampaignInfoFrame/place6
wait 0.5
press "EmbattleFrame/Oak Stag"
press EmbattleFrame/sure_btn
wait 0.7
press CampaignInfoFrame/fight
question FRAME_TIPS_PET_LEVEL
press ConfirmFrame/ok
wait 0.5
shown ImmolationFrame
hidden CampaignInfoFrame
back
wait 0.7
shown CampaignInfoFrame/fight
