# The forge marks a piece while one of his pets needs it, also when the first one still lies in the bag, and when another
# pet has put that one on.
hero level 49
item 60002 40
item 60005 40
item 60012 60
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_9
wait 1
press JipinMakeFrame/menu2
wait 1
shown "JipinMakeFrame/Storm Sword/make_btn/btnTips"
press "JipinMakeFrame/Storm Sword/make_btn"
wait 0.5
press EquipmakehintFrame/make_btn
wait 3
shown "JipinMakeFrame/Storm Sword/make_btn/btnTips"
press JipinMakeFrame/return
wait 1
press EquipMakeFrame/return
wait 1
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/gear_btn
wait 0.5
press "GemPetArrayFrame/Kite Dancer/auto_use"
wait 2
back
wait 1
back
wait 1
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_9
wait 1
press JipinMakeFrame/menu2
wait 1
shown "JipinMakeFrame/Storm Sword/make_btn/btnTips"
