game
time 76600
wait 1
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/The quiz/go_btn"
wait 0.5
press ActivityFrame/Enter_btn
wait 7
