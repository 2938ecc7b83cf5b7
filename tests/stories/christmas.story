# Christmas: whoever wins a battle finds a snowflake, and makes snowballs and a snowman of them.
festival christmas
item 40298 19
item 40299 2
game
wait 1.2
# there is enough for a snowman, though not one snowball yet
shown MainMenuPushFrame1/christmas_push_bg/btnTips
press MainMenuPushFrame1/christmas_push_bg
wait 0.5
text ChristmasDayFrame/btn5_cost "3 2"
ready ChristmasDayFrame/btn1
grey ChristmasDayFrame/btn4
grey ChristmasDayFrame/btn5
press ChristmasDayFrame/btn4
tip NOT_ENOUGH_MAKE_FAILED "Holly berry"
sent nothing
press ChristmasDayFrame/btn1
wait 0.3
# the next tap waits half a second
press ChristmasDayFrame/btn1
tip OPERATION_TOO_BUSY_TRY_LATER
press ChristmasDayFrame/return
wait 0.3
# what a battle brings to the festival is told after it
fight 1011
wait 60
tap 320 20
wait 3
hidden TagTips1
press FightPrizeFrame/return
wait 0.3
tip "Snowflake x1"
wait 2
press MainMenuPushFrame1/christmas_push_bg
wait 0.5
text ChristmasDayFrame/held1/count "16"
press ChristmasDayFrame/btn1
wait 0.6
press ChristmasDayFrame/btn1
wait 0.6
press ChristmasDayFrame/btn1
wait 0.6
press ChristmasDayFrame/btn3
wait 0.6
press ChristmasDayFrame/btn3
wait 0.6
text ChristmasDayFrame/held1/count "0"
text ChristmasDayFrame/held3/count "4"
text ChristmasDayFrame/held4/count "2"
ready ChristmasDayFrame/btn5
press ChristmasDayFrame/btn5
sent C2G_FESTIVAL_CHRISTMAS_EXCHANGE {"exchangeIndex": 5}
wait 0.6
text ChristmasDayFrame/held3/count "1"
press ChristmasDayFrame/rule
wait 0.4
shown BossExplainFrame
press BossExplainFrame/close_btn
wait 0.4
# the snow melts in the end
time 1137502
wait 25
press ChristmasDayFrame/btn3
wait 0.3
tip RESULT_FESTIVAL_OVER
press ChristmasDayFrame/return
wait 1.2
hidden MainMenuPushFrame1/christmas_push_bg
