game
open NationWarMainFrame
wait 1
press NationWarMainFrame/page1/cell8_9
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
press NationWarStartGoFrame/fightType_btn4
wait 0.5
press NationWarEmbattaleFrame/row1/details
wait 0.5
press NationWarPetInfoFrame/add_rune
wait 0.5
