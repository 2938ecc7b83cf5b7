# What the hero wins on the map of the nation war buys something in its shop.
hero level 60
game
pet 115 60
pet 138 60
pet 136 60
game
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
press NationWarMainFrame/page1/cell4_8
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
press NationWarStartGoFrame/fightType_btn2
wait 0.5
press "NationWarEmbattaleFrame/row1"
press "NationWarEmbattaleFrame/row2"
press "NationWarEmbattaleFrame/row3"
drag NationWarEmbattaleFrame/soldiers/choose_slider NationWarEmbattaleFrame/soldiers/next_btn
press NationWarEmbattaleFrame/sure
wait 0.8
time 4800
wait 2
tip "World (8, 4) is yours! You get 20 war points."
press NationWarQueueInfoFrame/return
wait 0.5
press NationWarMainFrame/return
press ConfirmFrame/ok
wait 4
press NatiomWarActivityFrame/shop
wait 0.6
text NationWarExchangeFrame/point "20"
press "NationWarExchangeFrame/Pet biscuit/buy_btn"
wait 0.5
press NpcItemDealFrame/sure_btn
wait 1
text NationWarExchangeFrame/point "18"
