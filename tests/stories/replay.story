# The battle of whoever won a stage first is fetched and shown, and then the player is where he was.
passed 1012
game
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow2_6_button
wait 0.5
press CampaignInfoFrame/video
wait 1
hidden WaitFightVideoFrame
hidden CampaignInfoFrame
wait 120
shown CampaignInfoFrame/fight
press CampaignInfoFrame/return
wait 0.5
shown CopyCardFrame/pageWindow2_6_button
