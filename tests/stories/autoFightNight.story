# Who falls asleep while the client fights the dragon by itself pays nothing for the next day's fights.
hero VIP_level 2
time 6300
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press "OrdinaryActivityFrame/The great dragon/go_btn"
wait 1
press ActivityFrame/Enter_btn
wait 2
press BossSKillFrame/auto_btn
wait 0.5
press BossAutoFightFrame/option1
press BossAutoFightFrame/option3
press BossAutoFightFrame/sure_btn
wait 60
fought
wait 0.5
text BossHPFrame/fights "Fights today: 2/40"
wait 240
text BossHPFrame/fights "Fights today: 0/40"
