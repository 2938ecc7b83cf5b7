# Who bears a title of honour, a page for each grade. The screen always begins with the first.
game
wait 0.5
press SecondMenuButton/more_btn
press SecondMenuFrame/ranklist
wait 1
text MainDesignationFrame/row1/name "Greta"
press MainDesignationFrame/menu2
wait 0.5
text MainDesignationFrame/ways "Hero of the square: Fight 200 times in the arena 0/200#brBreaker of sieges: Win 1500 battles 0/1500#brWinner of the long race: Reach level 80 38/80"
press MainDesignationFrame/menu3
wait 0.5
shown MainDesignationFrame/row1
press MainDesignationFrame/return
wait 1
hidden MainDesignationFrame
press SecondMenuFrame/ranklist
wait 1
text MainDesignationFrame/row1/name "Greta"
