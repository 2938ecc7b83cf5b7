passed 1049
game
press MainMenuFrame/campaign_btn
wait 4
press CopyCardFrame/next_func_btn
