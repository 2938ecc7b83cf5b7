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
wait 0.3
hidden MainMenuFrame/pet_btn/btnTips
# A fighter that could grow is told of, too. Biscuits are for all, and only the one who is most behind bears the dot.
server G2C_ITEMS {"changed": [{"id": 9, "entry": 40342, "count": 900}]}
wait 0.3
shown MainMenuFrame/pet_btn/btnTips
press MainMenuFrame/pet_btn
wait 0.5
hidden SubordinateInfoFrame/gear_btn/btnTips
shown SubordinateInfoFrame/Lv.17/btnTips
hidden SubordinateInfoFrame/Lv.29/btnTips
hidden "SubordinateInfoFrame/Hollow Owl/btnTips"
