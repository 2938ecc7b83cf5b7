hero level 60
game
press SecondMenuButton/more_btn
press SecondMenuFrame/fogForest
wait 0.5
