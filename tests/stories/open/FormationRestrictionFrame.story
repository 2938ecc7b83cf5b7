hero level 70
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/formation_btn
wait 0.5
press FormationFrame/restriction_btn
wait 1.5
