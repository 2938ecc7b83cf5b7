# "Enter" leads to the nation war, whoever plays host.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/nationWar
wait 1
press NatiomWarActivityFrame/enter
wait 4
shown NationWarMainFrame/find
