# Whoever has done enough for a title bears it, and others see it.
game
hero level 80
wait 1.5
tip RESULT_HONOUR_EARNED "Winner of the long race"
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/ranklist
wait 1
press MainDesignationFrame/menu2
wait 0.5
text MainDesignationFrame/row1/name "Rowan"
text MainDesignationFrame/row1/honour "Winner of the long race"
