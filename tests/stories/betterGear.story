# "Pets" bears a dot as soon as one of the lineup could wear something better, and until nobody can.
item 3003 6
game
wait 1
shown MainMenuFrame/pet_btn/btnTips
server G2C_ITEMS {"all": true}
hidden MainMenuFrame/pet_btn/btnTips
