# A jump out of the how-to-get window, and back to where the player came from.
game
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu2
wait 1
# the fox has two stars; the third takes six charms, the fourth eight
press ItemBeiBaoFrame/daoju_wnd/row1/use_btn
wait 0.5
press BreakThroughFrame/sure_btn
sent C2G_PET_BREAK_THROUGH {"entry": 101}
wait 0.5
text BreakThroughFrame/cost/count "2/8"
press BreakThroughFrame/sure_btn
sent nothing
tip BREAK_THROUGH_LACKING
press BreakThroughFrame/cost
wait 0.5
text FunTipsFrame/name "Fox charm"
press FunTipsFrame/row1/go_btn
wait 0.5
shown SelectPetToChallengeFrame
hidden ItemBeiBaoFrame
press SelectPetToChallengeFrame/return
wait 0.5
shown ItemBeiBaoFrame
hidden FunTipsFrame
press BreakThroughFrame/close_btn
wait 0.5
# a way that is not built yet tells so and leaves everything as it was
press ItemBeiBaoFrame/menu4
wait 1
press ItemBeiBaoFrame/plain_wnd5/row1/bg_label
wait 0.3
press ItemHintFrame/action1
wait 0.5
press FunTipsFrame/row1/go_btn
tip FEATURE_NOT_OPEN "Workshop"
shown FunTipsFrame
