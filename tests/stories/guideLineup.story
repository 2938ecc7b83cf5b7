# Whoever takes his pets out before his first battle is not held before it, and can put them back.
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
# a quick second tap, before the light is there
wait 0.2
tap 95 280
wait 1
press EmbattleFrame/row1
press EmbattleFrame/row2
press EmbattleFrame/row3
press EmbattleFrame/row4
press EmbattleFrame/sure_btn
wait 1
shown CampaignInfoFrame
hidden GuideMaskFrame
tap 95 280
wait 1
press EmbattleFrame/row1
press EmbattleFrame/row2
press EmbattleFrame/row3
press EmbattleFrame/row4
press EmbattleFrame/sure_btn
wait 1
text GuideTipsFrame/content "Your pets are ready. Begin the battle!"
