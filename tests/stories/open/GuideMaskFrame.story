game
spotlight MainMenuFrame/pet_btn
wait 1
