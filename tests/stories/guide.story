# The guide leads a newcomer from his first battle to his first gear and his first new pet, and then lets him go.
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
wait 5
wait 55
press FightPrizeFrame/return
wait 5
press CopyCardFrame/return
wait 2
tap 320 800
wait 0.5
tap 320 800
wait 2
press MainMenuFrame/pet_btn
wait 2
press SubordinateInfoFrame/gear_btn
wait 2
press GemPetArrayFrame/row1/auto_use
wait 2
press GemPetArrayFrame/close_btn
wait 2
press SubordinateInfoFrame/return
wait 2
tap 320 800
wait 2
press MainMenuFrame/campaign_btn
wait 5
press CopyCardFrame/pageWindow1_2_button
wait 2
press CampaignInfoFrame/fight
wait 60
tap 320 20
wait 5
# other news come first, and no hint tells of the pet before it has shown itself
tell "The road is free."
press FightPrizeFrame/return
wait 1
shown CopyCardFrame/return
hidden GuideTipsFrame
wait 4
text ActivityLottoPetFrame/petName "Ash Fox"
press ActivityLottoPetFrame/btnForClose
wait 5
press CopyCardFrame/return
wait 2
press MainMenuFrame/embattle_btn
wait 2
press EmbattleFrame/row1
wait 2
press EmbattleFrame/sure_btn
wait 2
tap 320 800
wait 0.5
tap 320 800
wait 2
# the map is his, his quests lead on, and the last hint stays behind
shown GuideTipsFrame
press TaskTraceFrame/row1
wait 1
shown TaskDialogue
hidden GuideTipsFrame
hidden AnimTipsFrame
press TaskDialogue/go
wait 1
# his third battle brings the first ultimate, and shows what to do with it
fight 1003
wait 14
text GuideTipsFrame/content "This pet is full of rage. Tap it, and see what it can do!"
press FightFrame/card4
wait 3
shown FightAttackFrame
