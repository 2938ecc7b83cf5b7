game
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow2_6_button
wait 1.5
