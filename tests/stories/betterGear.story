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
# A pet that could grow is told of, too, when it fights or should, and it is easy to see which.
server G2C_ITEMS {"changed": [{"id": 9, "entry": 40342, "count": 900}]}
shown MainMenuFrame/pet_btn/btnTips
press MainMenuFrame/pet_btn
wait 0.5
hidden SubordinateInfoFrame/gear_btn/btnTips
shown SubordinateInfoFrame/Lv.29/btnTips
shown SubordinateInfoFrame/Lv.32/btnTips
hidden SubordinateInfoFrame/Lv.23/btnTips
