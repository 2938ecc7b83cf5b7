# Stones that a star still wants are made of the splinters in the bag, where it is woken.
item 40040 60
game
press MainMenuFrame/pet_btn
wait 0.5
press "SubordinateInfoFrame/Kite Dancer"
press SubordinateInfoFrame/card_btn
wait 0.5
press AbilityInfoFrame/star_btn
wait 0.5
press BreakThroughFrame/sure_btn
sent C2G_PET_BREAK_THROUGH {}
wait 1
text BreakThroughFrame/cost/item_count "2/8"
text BreakThroughFrame/sure_btn COMPOSE
press BreakThroughFrame/close_btn
wait 0.5
hidden AbilityInfoFrame/star_btn/btnTips
back
wait 0.5

# of all whom the stones could serve, the red dot is for the fighter with the fewest stars
press "SubordinateInfoFrame/Opal Serpent"
shown SubordinateInfoFrame/star_btn/btnTips
press SubordinateInfoFrame/card_btn
wait 0.5
shown AbilityInfoFrame/star_btn/btnTips
press AbilityInfoFrame/star_btn
wait 0.5
text BreakThroughFrame/sure_btn COMPOSE
shown BreakThroughFrame/sure_btn/btnTips
press BreakThroughFrame/sure_btn
wait 0.5
text DealItemFrame/choose_num "6"
press DealItemFrame/sure_btn
sent C2G_ITEM_USE_EX {"itemUseCount": 120, "itemUseType": 1}
wait 1
text BreakThroughFrame/cost/item_count "8/6"
text BreakThroughFrame/sure_btn BREAK_THROUGH
press BreakThroughFrame/sure_btn
sent C2G_PET_BREAK_THROUGH {}
