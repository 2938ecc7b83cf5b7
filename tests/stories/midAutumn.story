# Mooncakes go to the moon. What goes beyond the sixty that count is asked for first.
festival midAutumn
item 40180 80
game
wait 1.2
press MainMenuPushFrame1/midAutumn_push_bg
wait 1
ready MidAutumnFestivalFrame/btn3
text MidAutumnFestivalFrame/time "Until 2024-9-24, 23:59"
press MidAutumnFestivalFrame/btn3
sent C2G_FESTIVAL_MIDAUTUMN_EXCHANGE {"index": 3}
wait 0.5
press MidAutumnFestivalFrame/btn3
wait 0.5
press MidAutumnFestivalFrame/btn3
wait 0.5
press MidAutumnFestivalFrame/btn3
wait 0.5
press MidAutumnFestivalFrame/btn3
wait 0.5
press MidAutumnFestivalFrame/btn3
wait 0.5
press MidAutumnFestivalFrame/btn3
question CONFIRM_SEND_MOONCAKE
press ConfirmFrame/ok
wait 0.5
tip RESULT_CAKES_GIFT
text MidAutumnFestivalFrame/count MOON_CAKE_COUNT 60 60 8460
# nobody asks for the last ones, and he keeps them
grey MidAutumnFestivalFrame/btn3
press MidAutumnFestivalFrame/btn3
tip RESULT_CAKES_ENOUGH
press MidAutumnFestivalFrame/btn1
press ConfirmFrame/ok
wait 0.5
grey MidAutumnFestivalFrame/btn3
press MidAutumnFestivalFrame/btn3
tip RESULT_CAKES_LACKING
# whoever has cakes left reads that it is over
time 864000
wait 1
press MidAutumnFestivalFrame/btn1
wait 0.3
tip RESULT_FESTIVAL_OVER
