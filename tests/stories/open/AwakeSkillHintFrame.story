hero level 70
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
press "CombinedSkillFrame/Bramble Wall/icon"
wait 1
