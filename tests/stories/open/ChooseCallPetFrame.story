game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
press "ItemBeiBaoFrame/Chest of choice/use_btn"
wait 0.5
press "ChooseCallPetFrame/Dusk Armour/pet_image"
wait 1
