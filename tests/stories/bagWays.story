# A way into the bag shows what lies there for it.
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
wait 1
press "ItemBeiBaoFrame/Star splinter/compose_btn"
wait 0.5
back
wait 0.5
press ItemBeiBaoFrame/return
wait 0.5
shown BreakThroughFrame
