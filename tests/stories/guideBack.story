# Where the guide points at a way back, the key back takes it. Elsewhere it asks whether he wants to leave the guide.
game
press MainMenuFrame/campaign_btn
wait 1
guide 2
wait 2
text GuideTipsFrame/content "Back to the town."
back
wait 2
hidden CopyCardFrame
hidden ConfirmFrame
back
back
wait 2
text GuideTipsFrame/content "Here are your pets."
back
question GUIDE_LEAVE
