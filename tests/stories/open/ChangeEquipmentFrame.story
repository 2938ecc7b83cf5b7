hero level 70
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/gear_btn
press "GemPetArrayFrame/Ash Fox/equip_wuQi"
wait 1.5
