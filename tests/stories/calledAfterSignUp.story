# Whoever has looked at the sign-up, and has started the game anew since, is called to the tournament itself, too.
hero level 30
game
# on Tuesday at noon
time 568000
wait 2
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/richang
wait 1
press OrdinaryActivityFrame/checkBox2
wait 0.5
press "OrdinaryActivityFrame/Tournament/go_btn"
wait 0.8
press ActivityFrame/solo_mode
wait 0.8
press WarfareFrame/attend
wait 1
time 28900
game
wait 1
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/richang
wait 1
shown OrdinaryActivityFrame/checkBox2/btnTips
