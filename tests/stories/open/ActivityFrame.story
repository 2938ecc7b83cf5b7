game
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/The quiz/go_btn"
wait 0.5
