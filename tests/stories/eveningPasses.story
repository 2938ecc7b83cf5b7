# Whoever stays before an activity's door all evening reads how far it has come.
game
time 5000
wait 1
time 592200
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.5
press "OrdinaryActivityFrame/Tournament/go_btn"
wait 1
text ActivityFrame/solo_rd "Now: Round of 16"
online 500
wait 4
text ActivityFrame/solo_rd "Now: Semi-final"
