# Halloween: sweets become rewards, and the hero walks about as a pumpkin.
festival halloween
item 40326 8
item 40327 2
game
wait 1.2
press MainMenuPushFrame1/halloween_push_bg
wait 0.5
press HalloweenFrame/grade1
sent C2G_FESTIVAL_HALLOWEEN_EXCHANGE {"index": 1}
wait 0.2
text HalloweenFrame/held1/count "x5"
grey HalloweenFrame/exchange2
press HalloweenFrame/grade2
tip EXCHANGE_HALLOWEEN_FAILED
sent nothing
# the last one can be bought
ready HalloweenFrame/exchange3
press HalloweenFrame/grade3
wait 0.2
question CONFIRM_BUY_CHOLOCATE 88
press ConfirmFrame/gouXuan
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "9"}]}
press ConfirmFrame/ok
sent C2G_FESTIVAL_HALLOWEEN_BUY {}
# and again, without a question for whoever wants no more of them today
wait 1
press HalloweenFrame/grade3
sent C2G_FESTIVAL_HALLOWEEN_BUY {}
wait 0.3
press HalloweenFrame/all_prize
sent nothing
tip CANNOT_GET_SERVER_PRIZE 177270
press HalloweenFrame/body_prize
wait 0.3
tip RESULT_FESTIVAL_TOO_EARLY
press HalloweenFrame/change
wait 0.3
hidden HalloweenFrame/change
press HalloweenFrame/body_prize
tip ONLINE_TIME_NOT_ENOUGH
press HalloweenFrame/info_btn
wait 0.6
text HalloweenRuleFrame/mine WO_ZENG_SONG_CHOLOCATE 3
press HalloweenRuleFrame/return
wait 0.5
# two hours on the map count as well
press HalloweenFrame/return
wait 0.5
hidden MainMenuPushFrame1/halloween_push_bg/btnTips
online 7260
wait 3
shown MainMenuPushFrame1/halloween_push_bg/btnTips
press MainMenuPushFrame1/halloween_push_bg
wait 0.5
text HalloweenFrame/online_text LING_QU_BIAN_SHEN_JIANG_LI
press HalloweenFrame/body_prize
wait 0.5
shown HalloweenFrame/change
press HalloweenFrame/change
tip RESULT_HALLOWEEN_TOMORROW
