# The national day: an hour online is worth something, once a day.
festival nationalDay
hero level 34
game
wait 1.2
press MainMenuPushFrame1/nationalDay_push_bg
wait 1
text NationalDayFrame/line2 HUN_DUN_JI_SHA 0
grey NationalDayFrame/btn1
press NationalDayFrame/btn1
wait 0.5
tip RESULT_FESTIVAL_TOO_EARLY
online 3600
wait 1.5
ready NationalDayFrame/btn1
press NationalDayFrame/btn1
wait 0.5
press NationalDayFrame/btn1
wait 0.5
tip RESULT_FESTIVAL_TAKEN
grey NationalDayFrame/btn2
press NationalDayFrame/btn2
wait 0.5
tip RESULT_FESTIVAL_TOO_EARLY
# his device is a little behind the server at midnight
server G2C_FESTIVAL_NATIONALDAY {"endTime": 9000000000, "countedAt": 8000000000}
text NationalDayFrame/line1 "Today: 00:00:00 online"
