# Each day of the first week has presents of its own; an icon on the map leads to them until they are earned.
passed 1012
game
press MainTopFrame/gold_bg
wait 0.4
press PayFrame/buy1
wait 0.3
press PayFrame/return
wait 0.4
time 86400
wait 1.5
# other offers stand before it
server G2C_RECHARGE_ACTIVITIES {"activities": []}
server G2C_PET_PUSH_EVENT {}
wait 0.1
# the first of them is over, and goes at a touch
press MainMenuPushFrame1/activityRecharge_bg
wait 0.1
press MainMenuPushFrame3/daily_push_bg
wait 0.5
text AllActivityFrame/tips_statue ACTIVITY_TIME_FROM_NOW 5 "Not yet"
press AllActivityFrame/goToBtn
wait 0.4
press PayFrame/buy1
wait 0.3
press PayFrame/return
wait 0.4
text AllActivityFrame/tips_statue ACTIVITY_TIME_FROM_NOW 5 "Claimed"
press AllActivityFrame/return
wait 0.5
hidden MainMenuPushFrame3/daily_push_bg
# an offer that ends before the player's eyes keeps its tab until he comes again
open AllActivityFrame
wait 0.5
press AllActivityFrame/menu1
time 259200
wait 3
shown AllActivityFrame/cur_select
