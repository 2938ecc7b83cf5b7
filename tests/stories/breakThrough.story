# A pet's stars are woken one after the other by charms; with too few of them the next one sleeps on.
item 40201 16
game
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu2
wait 1
press "ItemBeiBaoFrame/Fox charm/use_btn"
wait 0.5
text BreakThroughFrame/name "Ash Fox"
text BreakThroughFrame/cost/item_count "24/6"
press BreakThroughFrame/sure_btn
sent C2G_PET_BREAK_THROUGH {"entry": 101}
wait 0.5
tip RESULT_PET_STAR "Ash Fox" 3
image BreakThroughFrame/star3 xing_default
image BreakThroughFrame/star4 xing_hui
text BreakThroughFrame/cost/item_count "18/8"
press BreakThroughFrame/sure_btn
wait 0.5
press BreakThroughFrame/sure_btn
wait 0.5
shown BreakThroughFrame/most
hidden BreakThroughFrame/sure_btn
press BreakThroughFrame/close_btn
wait 0.5
press ItemBeiBaoFrame/return
wait 0.5
press MainMenuFrame/pet_btn
wait 0.5
# the stones that his fighters could use go to nobody else by mistake
press "SubordinateInfoFrame/Oak Stag"
press SubordinateInfoFrame/star_btn
wait 0.5
press BreakThroughFrame/sure_btn
question BREAK_THROUGH_BENCH "Oak Stag"
press ConfirmFrame/cancel
sent nothing
press BreakThroughFrame/close_btn
wait 0.5
press "SubordinateInfoFrame/Kite Dancer"
press SubordinateInfoFrame/star_btn
wait 0.5
press BreakThroughFrame/sure_btn
wait 0.5
text BreakThroughFrame/cost/item_count "2/8"
# a second tap does not hide the success
tap 390 732
sent nothing
tip TAPPED_IN_HASTE
hidden FunTipsFrame
wait 0.6
press BreakThroughFrame/sure_btn
sent nothing
tip BREAK_THROUGH_LACKING
wait 0.5
text FunTipsFrame/name "Star stone"
press FunTipsFrame/close_btn
wait 0.5
press BreakThroughFrame/close_btn
wait 0.5
press SubordinateInfoFrame/card_btn
wait 0.5
hidden AbilityInfoFrame/star_btn/btnTips
