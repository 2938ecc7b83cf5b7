# Developers look at the gifts that no player is offered yet, and can have them.
hero bought 400
hero VIP_level 2
game
developer
press MiniChatFrame/chat_btn
wait 0.5
type ChatInChannelFrame/input_edit "@showWindow LaterGiftsFrame"
press ChatInChannelFrame/btn_send
wait 0.6
press LaterGiftsFrame/row2/get_btn
sent C2G_LEVEL_REWARD_AWARD {"level": 20}
wait 0.8
text LaterGiftsFrame/row2/get_btn YILINGQU
text LaterGiftsFrame/row1/get_btn LINGQU
press LaterGiftsFrame/FeedBackWindow
wait 1
press LaterGiftsFrame/FeedBackWindow_page/get_btn
sent C2G_RECHARGE_REWARD_AWARD {"index": 60}
press LaterGiftsFrame/WarHornWindow
wait 1
press LaterGiftsFrame/row2/image
wait 0.5
press WarHornBuyFrame/buy
wait 0.5
press WarHornBuyFrame/return
wait 0.5
grey LaterGiftsFrame/row1/buy
press LaterGiftsFrame/row1/image
wait 0.5
grey WarHornBuyFrame/buy
press WarHornBuyFrame/return
wait 0.5
ready LaterGiftsFrame/WarHornWindow_page/get_btn
press LaterGiftsFrame/WarHornWindow_page/get_btn
wait 0.7
grey LaterGiftsFrame/WarHornWindow_page/get_btn
press LaterGiftsFrame/PrayWindow
wait 0.4
press LaterGiftsFrame/pray
wait 0.3
grey LaterGiftsFrame/pray
press LaterGiftsFrame/ShareWindow
wait 0.4
press LaterGiftsFrame/ShareWindow_page/row2
platform SHARE_RETURN 200
sent C2G_PLAT_DAILY_SHARE {"platKey": "weiXin"}
wait 0.3
text LaterGiftsFrame/row2/shared SHARE_HIMI2
text LaterGiftsFrame/row1/shared SHARE_HIMI3
wait 0.5
press LaterGiftsFrame/GradeWindow
wait 0.4
press LaterGiftsFrame/ServerVipAwardWindow
wait 0.4
