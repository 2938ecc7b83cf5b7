# The areas of the relic mines, turned by a swipe, by the arrows and by their list.
game
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/relic
wait 0.8
press RelicOpenWelfareFrame/return
wait 0.5
hidden RelicFrame/left_btn
swipe 500 600 100 600
wait 1
text RelicFrame/title RELIC_TITLE 2
press RelicFrame/right_btn
wait 1
text RelicFrame/title RELIC_TITLE 3
swipe 100 600 500 600
wait 1
text RelicFrame/title RELIC_TITLE 2
press RelicFrame/choose_area_btn
wait 0.6
press RelicChooseAreaFrame/area6
wait 0.8
text RelicFrame/title RELIC_TITLE 6
hidden RelicFrame/right_btn
swipe 500 600 100 600
wait 1
text RelicFrame/title RELIC_TITLE 6
press RelicFrame/left_btn
wait 1
back
wait 0.6
hidden RelicFrame
press SecondMenuFrame/relic
wait 0.8
text RelicFrame/title RELIC_TITLE 5
shown RelicFrame/right_btn
press RelicFrame/relic_page2/relic_wnd1
wait 0.5
shown MyRelicFrame
