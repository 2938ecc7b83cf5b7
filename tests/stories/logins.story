# Each day on which the player comes has presents; whoever has been away for long finds more.
game
press SecondMenuButton/more_btn
wait 0.3
shown SecondMenuFrame/logins/btnTips
press SecondMenuFrame/logins
wait 0.5
text LoginAwardFrame/over ACTIVITY_LOGIN_OVER_TIME "2023/11/24 23:59:59" 4
press "LoginAwardFrame/Day 1/get_btn"
sent C2G_CONTINUOUS_LOGIN_GET_PRIZE {"getDayIndex": 1}
wait 0.3
text "LoginAwardFrame/Day 1/mark" YILINGQU
text MainTopFrame/store_cash "255000"
time 86400
wait 1.5
shown "LoginAwardFrame/Day 2/get_btn"
time 86400
wait 1.5
swipe 320 400 320 800
wait 1
text "LoginAwardFrame/Day 2/missed" HAD_TIME
press "LoginAwardFrame/Day 3/get_btn"
wait 0.3
press LoginAwardFrame/return
wait 0.4
hidden SecondMenuFrame/logins/btnTips
back
wait 0.3
time 777600
wait 1.5
shown MainMenuPushFrame3/return_push_bg/btnTips
press MainMenuPushFrame3/return_push_bg
wait 0.5
press "PlayerReturnRewardFrame/Day 1/get_btn"
wait 0.3
text "PlayerReturnRewardFrame/Day 1/mark" YILINGQU
text "PlayerReturnRewardFrame/Day 2/mark" WEIDACHENG
back
wait 0.5
hidden MainMenuPushFrame3/return_push_bg/btnTips
# another server may not tell how long they last
open LoginAwardFrame
wait 0.5
server G2C_CONTINUOUS_LOGIN {"award": {"data": [{"state": 1}]}}
wait 0.1
text LoginAwardFrame/over ""
