# What lies in the bag and becomes what a pet lacks is used at once, and the hero is back where he was.
hero level 60
item 40040 25
game
press MainMenuFrame/pet_btn
wait 0.5
press "SubordinateInfoFrame/Kite Dancer"
press SubordinateInfoFrame/star_btn
wait 0.5
press BreakThroughFrame/sure_btn
wait 0.5
press BreakThroughFrame/cost
wait 0.5
press "FunTipsFrame/Your bag/go_btn"
wait 0.5
press DealItemFrame/sure_btn
sent C2G_ITEM_USE_EX {"itemUseType": 1}
wait 0.5
shown BreakThroughFrame

# too few splinters lead nowhere, and he reads how many it takes
item 40040 5
game
press MainMenuFrame/pet_btn
wait 0.5
press "SubordinateInfoFrame/Kite Dancer"
press SubordinateInfoFrame/star_btn
wait 0.5
press BreakThroughFrame/sure_btn
wait 0.5
swipe 320 640 320 300
wait 1
text "FunTipsFrame/Your bag/des" "Star splinter: 15 of 20"
grey "FunTipsFrame/Your bag/go_btn"
press "FunTipsFrame/Your bag/go_btn"
tip "Star splinter: 15 of 20"
shown FunTipsFrame
