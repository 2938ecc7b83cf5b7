game
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow7_2_button
wait 1.5
