# On a slow line the guide does not lead back to the stage that the player has just won.
guided
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
press LoginRoleListFrame/enter
wait 2
tap 320 800
wait 0.5
tap 320 800
wait 2
press MainMenuFrame/campaign_btn
wait 5
press CopyCardFrame/pageWindow1_1_button
wait 2
press CampaignInfoFrame/fight
wait 60
slow 0.6
press FightPrizeFrame/return
wait 0.9
shown CopyCardFrame
hidden GuideMaskFrame
wait 4
text GuideTipsFrame/content "Back to the town."
slow 0
