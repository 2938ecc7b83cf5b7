# The national day: an hour online is worth something, once a day.
festival nationalDay
game
wait 1.2
press MainMenuPushFrame1/nationalDay_push_bg
wait 1
press NationalDayFrame/btn1
wait 0.5
tip RESULT_FESTIVAL_TOO_EARLY
server G2C_FESTIVAL_NATIONALDAY {"startTime": 1, "endTime": 9999999999, "onLineTime": 3599, "killCount": 2}
wait 1.1
text NationalDayFrame/line1 "Online today: 1:00:00"
text NationalDayFrame/line2 HUN_DUN_JI_SHA 2
