# A jump out of the how-to-get window, and back to where the player came from.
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
text FunTipsFrame/name "Star stone"
text FunTipsFrame/owned FUN_TIPS_OWNED 2
press FunTipsFrame/Recruiting/go_btn
wait 0.5
shown SelectPetToChallengeFrame
hidden SubordinateInfoFrame
hidden BreakThroughFrame
hidden FunTipsFrame
press SelectPetToChallengeFrame/return
wait 0.5
shown BreakThroughFrame
press BreakThroughFrame/close_btn
wait 0.5
shown SubordinateInfoFrame
press SubordinateInfoFrame/return
wait 0.5
hidden SubordinateInfoFrame
shown MainTopFrame
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu4
wait 1
press "ItemBeiBaoFrame/Comet ore/image"
wait 0.3
press ItemHintFrame/action1
wait 0.5
# who is thrown out on the way finds no window of the game at the title screen
press FunTipsFrame/Market/go_btn
wait 0.5
server gone
press ConfirmFrame/ok
wait 0.5
shown LoginAuthFrame
hidden ItemBeiBaoFrame
