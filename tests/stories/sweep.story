# A stage that was won is swept for its prizes.
item 40070 5
game
server G2C_CAMPAIGN_PASSED {"stages": [1001, 1002, 1003, 1004], "stars": [1, 1, 1, 2]}
press MainMenuFrame/campaign_btn
wait 0.5
# a castle wants all three stars, and a camp one victory
press CopyCardFrame/pageWindow1_4_button
wait 0.5
grey CampaignInfoFrame/MOP_UP
press CampaignInfoFrame/MOP_UP
tip SWEEP_NEEDS_STARS
text CampaignInfoFrame/first_title CAMPAIGN_SANXINGJIANGLI
press CampaignInfoFrame/return
wait 0.5
press CopyCardFrame/pageWindow1_3_button
wait 0.5
hidden CampaignInfoFrame/first_title
press CampaignInfoFrame/MOP_UP
wait 0.3
press WeapConfirmFrame/once_btn
sent C2G_CHAMPION_WEAP {"campaignId": 1003, "weapCount": 1}
wait 0.3
hidden WeapConfirmFrame
question "Sweeps: 1#br+38 XP, 320 coins#brFound: Plain Boots"
press ConfirmFrame/ok
text CampaignInfoFrame/ticket "Sweep tickets: 4"
# more than there are tickets for, and more than there is stamina for
press CampaignInfoFrame/MOP_UP
wait 0.3
press WeapConfirmFrame/tenTimes_btn
sent nothing
wait 0.5
text FunTipsFrame/name "Sweep ticket"
press FunTipsFrame/close_btn
wait 0.5
press WeapConfirmFrame/50Times_btn
tip FIGHT_CAMPAIGN_TILIBUZU 200
# also while he has potions
shown GlodAndPowerBuyFrame
hidden DealItemFrame
