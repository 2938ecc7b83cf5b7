# Ways back to the map: from a fight, from a replay, and from a fight that the server refuses.
passed 1012
game
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow2_5_button
wait 0.6
hero power 1
press CampaignInfoFrame/fight
wait 0.4
press ConfirmFrame/cancel
sent C2G_FIGHT_ENTER_CAMPAIGN {"index": 1012}
wait 1.2
# the refusal unlocked the screen
press CampaignInfoFrame/return
wait 0.6
# a replay ends where it was asked for, and the map shows the hero's chapter
press CopyCardFrame/pre_btn
wait 0.7
press CopyCardFrame/pageWindow1_2_button
wait 0.6
press CampaignInfoFrame/video
wait 120
press CampaignInfoFrame/return
wait 0.7
text CopyCardFrame/title "The Whispering Wood"
press CopyCardFrame/pre_btn
wait 0.7
# a fight ends on the map, which closes at once
hero power 100
press CopyCardFrame/pageWindow1_1_button
wait 0.6
press CampaignInfoFrame/fight
wait 0.4
press ConfirmFrame/cancel
wait 90
press FightPrizeFrame/return
wait 2
hidden CampaignInfoFrame
press CopyCardFrame/return
wait 1
hidden CopyCardFrame
shown MainMenuFrame
