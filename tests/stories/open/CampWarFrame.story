game
time 251400
wait 1
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/War of the camps (level 35)/go_btn"
wait 0.5
press ActivityFrame/enter_btn
wait 1
