# "Pets" bears a dot as soon as one of the lineup could wear something better, also after a login, and until nobody can.
item 3003 6
game
wait 1
shown MainMenuFrame/pet_btn/btnTips
server gone
press ConfirmFrame/ok
wait 0.5
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
shown MainMenuFrame/pet_btn/btnTips
server G2C_ITEMS {"all": true}
hidden MainMenuFrame/pet_btn/btnTips
