# A second title as good as the first is given, too, and the hero bears the one that he has earned last.
keeps deeds {"ever": {"battle": 1499}}
game
hero level 80
wait 1.5
tip RESULT_HONOUR_EARNED "Winner of the long race"
fight 1001
fought
wait 1.5
tip RESULT_HONOUR_EARNED "Breaker of sieges"
tap 320 900
wait 1
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/ranklist
wait 1
press MainDesignationFrame/menu2
wait 0.5
text MainDesignationFrame/row1/honour "Breaker of sieges"
