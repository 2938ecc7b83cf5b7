# What opens while a stage's window still folds up lies before the map of the campaign, not behind it.
hero level 30
game
press MainMenuFrame/campaign_btn
wait 1
tap 312 800
wait 1
press CampaignInfoFrame/return
press CopyCardFrame/next_func_btn
wait 1
shown GuideFuncTipsFrame
press GuideFuncTipsFrame/not_to_show
wait 0.5
hidden CopyCardFrame/next_func_btn
