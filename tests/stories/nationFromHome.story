# The hero goes home while his queue marches, and hears there what has become of it.
hero level 60
game
pet 113 60
pet 124 60
pet 121 60
game
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
press NationWarMainFrame/page1/cell8_8
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
press NationWarStartGoFrame/fightType_btn4
wait 0.5
press "NationWarEmbattaleFrame/row1"
press "NationWarEmbattaleFrame/row2"
press "NationWarEmbattaleFrame/row3"
press NationWarEmbattaleFrame/sure
wait 0.6
press NationWarQueueInfoFrame/return
wait 0.6
press NationWarMainFrame/return
wait 0.5
press ConfirmFrame/ok
wait 3
shown NatiomWarActivityFrame
time 900
wait 2
tip "World (8, 8) is yours! You get 10 war points."
press NatiomWarActivityFrame/return
wait 0.5
press SecondMenuButton/more_btn
wait 0.5
shown SecondMenuFrame/nationWar/btnTips
