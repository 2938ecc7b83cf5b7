# A battle that comes between leaves the lineup as he was just choosing it.
game
press MainMenuFrame/embattle_btn
wait 0.5
text EmbattleFrame/power "15830"
press "EmbattleFrame/Oak Stag"
text EmbattleFrame/power "19439"
fight 1049
wait 3
fought
wait 2
text EmbattleFrame/power "19439"
press EmbattleFrame/sure_btn
sent C2G_CAMPAIGN_ARRAY {}
wait 1
hidden EmbattleFrame
