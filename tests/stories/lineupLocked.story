# A young hero is told from when on the lineup's features open.
hero level 20
hero closedFunctions ["warFormat"]
game
press MainMenuFrame/embattle_btn
wait 0.5
grey EmbattleFrame/combined_btn
press EmbattleFrame/combined_btn
tip COMBINED_TIPS17 25
press EmbattleFrame/reserve_btn
tip ALTEMATE_TIPS9
hidden EmbattleFrame/formation_btn
