# The calendar calls to the mount race until he has opened it: its row stands far down in the list.
hero level 45
game
time 256600
wait 2
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/richang
wait 1
press OrdinaryActivityFrame/checkBox2
wait 1
shown OrdinaryActivityFrame/checkBox2/btnTips
press OrdinaryActivityFrame/return
wait 0.8
shown SecondMenuFrame/richang/btnTips
