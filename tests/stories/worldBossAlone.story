# From VIP 2 on the client fights the dragon by itself.
hero VIP_level 2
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
wait 210
# he is asked whether to leave until the hour is over, and has said nothing
fought
wait 0.5
text BossHPFrame/fights "Fights today: 7/40"
press FinalBossLeaveButtonFrame/leave_btn
wait 60
text BossHPFrame/fights "Fights today: 7/40"
time 3600
wait 1
hidden ConfirmFrame
wait 100
fought
wait 0.5
text BossHPFrame/fights "Fights today: 11/40"
