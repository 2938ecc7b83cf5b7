# News cross the top of the screen for half a minute, and the tabs of the pets' gear stand below them.
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/gear_btn
wait 0.5
place GemPetArrayFrame/menu 20 66
