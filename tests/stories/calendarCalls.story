# The calendar calls whoever has not signed up, and marks what runs.
hero level 30
game
# on Wednesday evening the temple is open to others
time 83900
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/richang
wait 1
# what he is too young for looks shut, and says from when on
swipe 320 700 320 200
wait 1
grey "OrdinaryActivityFrame/Conquer the world that all servers share./go_btn"
shown "OrdinaryActivityFrame/Conquer the world that all servers share./go_btn/btnTips"
press "OrdinaryActivityFrame/Conquer the world that all servers share./go_btn"
tip "Nation war: from level 35 on"
press OrdinaryActivityFrame/checkBox2
wait 0.5
press "OrdinaryActivityFrame/Temple of light (Lv.35)/go_btn"
wait 0.8
press ActivityFrame/return
wait 0.8
shown "OrdinaryActivityFrame/Temple of light (Lv.35)/go_btn/btnTips"
press OrdinaryActivityFrame/return
wait 0.6

# late on Sunday a place in the next elite fight is free: it stands below all others, and the list opens there
time 351000
wait 2
press SecondMenuFrame/richang
wait 1
shown "OrdinaryActivityFrame/Elite fight/go_btn"
press OrdinaryActivityFrame/return
wait 0.6

# what begins in a moment stays in sight
time 73500
wait 2
press SecondMenuFrame/richang
wait 1
shown "OrdinaryActivityFrame/The quiz/go_btn"
press OrdinaryActivityFrame/return
wait 0.6

# on Monday evening the sign-up for the tournament has a day left, but nobody passes by what runs
time 7500
wait 2
shown SecondMenuFrame/richang/btnTips
press SecondMenuFrame/richang
wait 1
shown "OrdinaryActivityFrame/Temple of light (Lv.35)/go_btn"
swipe 320 700 320 540
wait 1
hidden "OrdinaryActivityFrame/Tournament/go_btn/btnTips"
press "OrdinaryActivityFrame/Tournament/go_btn"
wait 0.8
hidden ActivityFrame/solo_rd
press ActivityFrame/solo_mode
wait 0.8
press WarfareFrame/attend
wait 0.5
press WarfareFrame/return
wait 0.6
press SecondMenuFrame/richang
wait 0.8
press OrdinaryActivityFrame/checkBox2
wait 0.5
hidden OrdinaryActivityFrame/checkBox2/btnTips

# what is open all day calls until he has looked
press OrdinaryActivityFrame/checkBox1
wait 0.5
press "OrdinaryActivityFrame/The great dragon/go_btn"
wait 0.8
press ActivityFrame/return
wait 0.8
press "OrdinaryActivityFrame/Ladder league (Lv.25)/go_btn"
wait 0.8
press GlobalLadderFrame/return
wait 0.8
shown "OrdinaryActivityFrame/The great dragon/go_btn/btnTips"
press OrdinaryActivityFrame/return
wait 0.8
shown SecondMenuFrame/richang
hidden SecondMenuFrame/richang/btnTips

# each round calls anew, also who has looked
server G2C_ACTIVITY_CALLS {"calls": [{"index": 26, "waits": true, "round": 4}]}
wait 0.3
shown SecondMenuFrame/richang/btnTips
press SecondMenuFrame/richang
wait 0.8
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 320 760 320 260
wait 1
swipe 320 760 320 260
wait 1
press "OrdinaryActivityFrame/Tournament of all servers (Lv.30)/go_btn"
wait 0.8
press GlobalWarfareFrame/return
wait 0.8
press ActivityFrame/return
wait 0.8
press OrdinaryActivityFrame/return
wait 0.8
hidden SecondMenuFrame/richang/btnTips
server G2C_ACTIVITY_CALLS {"calls": [{"index": 26, "waits": true, "round": 3}]}
wait 0.3
shown SecondMenuFrame/richang/btnTips

# whoever looks further down before a slow server has answered stays there
slow 1
press SecondMenuFrame/richang
wait 0.7
swipe 320 760 320 260
wait 4
shown "OrdinaryActivityFrame/Palace of riddles/go_btn"
