game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
press "CombinedSkillFrame/Bramble Wall/use_btn"
wait 0.2
press CombinedSkillFrame/return
wait 0.5
press EmbattleFrame/return
wait 0.5
fight 1013
