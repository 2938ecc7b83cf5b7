# While the last matches of the tournament are fought, its battle log tells of those that are over.
game
time 597900
wait 2
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.5
press "OrdinaryActivityFrame/Tournament/go_btn"
wait 1
press ActivityFrame/videos
wait 1
shown WarfarePreVideoFrame/refresh
shown WarfarePreVideoFrame/row1
press WarfarePreVideoFrame/checkBox2
wait 0.5
shown WarfarePreVideoFrame/row1
