game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
drag "ItemBeiBaoFrame/Letter of a new name/image" "ItemBeiBaoFrame/Purse of coins/image"
wait 1
press "ItemBeiBaoFrame/Chest of choice/use_btn"
wait 0.5
press "ChooseCallPetFrame/Dusk Armour/pet_image"
wait 1
