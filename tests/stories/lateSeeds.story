# A festival ends before the player has planted: the server tells him so, and his seeds stay.
festival springFestival
item 40356 2
game
wait 1.2
open SprFesMoneyTreeFrame
wait 0.5
time 1224000
wait 1.2
press SprFesMoneyTreeFrame/plant
question MONEY_TREE_DIALOG_TEXT2 2 "All players" 1200
press ConfirmFrame/ok
wait 0.5
sent C2G_FESTIVAL_PLANT_TREE
tip RESULT_FESTIVAL_OVER
text SprFesMoneyTreeFrame/items MONEY_TREE_TEXT4 2
