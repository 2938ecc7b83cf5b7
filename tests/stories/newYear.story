# At the new year, rockets are made of what players find.
festival newYear
item 40309 6
game
wait 1.2
# its icon stands in one column with the others
place MainMenuPushFrame1/newYear_push_bg 540 266
press MainMenuPushFrame1/newYear_push_bg
wait 1
ready NewYearDayFrame/btn1
grey NewYearDayFrame/btn2
press NewYearDayFrame/btn2
tip YUANDAN_TIPS11 "Black powder" 2
press NewYearDayFrame/btn1
wait 0.3
press NewYearDayFrame/btn1
tip OPERATION_TOO_BUSY_TRY_LATER
wait 0.6
text NewYearDayFrame/held1/count "2"
grey NewYearDayFrame/btn1
# whoever has powder left reads that it is over
time 864000
wait 1
press NewYearDayFrame/btn1
wait 0.3
tip RESULT_FESTIVAL_OVER
