# A hero goes to the world that all servers share, takes a point of it, and brings home what he has won.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/nationWar
wait 1
press NatiomWarActivityFrame/add
question GLOBAL_NATION_WAR_CONTENT51 1 50
press ConfirmFrame/ok
wait 0.5
text NatiomWarActivityFrame/count GLOBAL_NATION_WAR_CONTENT52 1 12
press NatiomWarActivityFrame/enter
wait 4

# A poor point near his city is guarded by few.
press NationWarMainFrame/find
wait 0.5
type NationWarFindPointFrame/number1 "8"
type NationWarFindPointFrame/number2 "8"
press NationWarFindPointFrame/find_world
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press "NationWarChooseStartFrame/row1/start"
wait 0.5
press NationWarStartGoFrame/fightType_btn4
wait 0.5
press NationWarEmbattaleFrame/sure
tip GLOBAL_NATION_WAR_CONTENT124
press "NationWarEmbattaleFrame/row1"
press "NationWarEmbattaleFrame/row2"
press "NationWarEmbattaleFrame/row3"
wait 0.3
picture /tmp/e1.png
press NationWarEmbattaleFrame/sure
wait 0.6
tip GLOBAL_NATION_WAR_CONTENT49
shown NationWarQueueInfoFrame/marches
picture /tmp/e2.png
press NationWarQueueInfoFrame/return
wait 0.6
picture /tmp/e3.png
