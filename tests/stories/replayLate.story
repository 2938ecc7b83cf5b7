# A battle that does not arrive in time is given up, and the player is told.
passed 1012
game
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow2_6_button
wait 0.5
slow 7
press CampaignInfoFrame/video
wait 11.5
tip FIGHT_VIDEO_LATE
hidden WaitFightVideoFrame
