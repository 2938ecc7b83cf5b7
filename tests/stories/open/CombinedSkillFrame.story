hero level 70
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 1.5
