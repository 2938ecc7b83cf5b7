# Mooncakes go to the moon. Of those beyond the sixty that count none goes, however often he sends them.
festival midAutumn
item 40180 70
game
wait 1.2
press MainMenuPushFrame1/midAutumn_push_bg
wait 1
ready MidAutumnFestivalFrame/btn3
text MidAutumnFestivalFrame/time "Until 2024-9-24, 23:59"
press MidAutumnFestivalFrame/btn2
wait 0.5
press MidAutumnFestivalFrame/btn3
sent C2G_FESTIVAL_MIDAUTUMN_EXCHANGE {"index": 3}
wait 0.5
press MidAutumnFestivalFrame/btn3
wait 0.5
press MidAutumnFestivalFrame/btn3
wait 0.5
press MidAutumnFestivalFrame/btn3
wait 0.5
text MidAutumnFestivalFrame/brings3 "Pet biscuit x11"
press MidAutumnFestivalFrame/btn3
wait 0.5
# a button promises what those that still count bring
text MidAutumnFestivalFrame/brings3 "Pet biscuit x6"
press MidAutumnFestivalFrame/btn3
question CONFIRM_SEND_MOONCAKE
press ConfirmFrame/gouXuan
press ConfirmFrame/ok
wait 0.5
tip ITEM_GAIN_TIPS "Pet biscuit" 6
text MidAutumnFestivalFrame/count MOON_CAKE_COUNT 60 60 8460
# the rest is still his, and no button promises anything for it
text MidAutumnFestivalFrame/brings3 ""
grey MidAutumnFestivalFrame/btn3
press MidAutumnFestivalFrame/btn3
tip RESULT_CAKES_ENOUGH
press MidAutumnFestivalFrame/btn2
wait 0.5
tip RESULT_CAKES_ENOUGH
grey MidAutumnFestivalFrame/btn4
press MidAutumnFestivalFrame/btn4
tip RESULT_CAKES_LACKING
# of other numbers of cakes, as another server may take them, nobody knows what they bring
server G2C_FESTIVAL_MIDAUTUMN {"info": [{"index": 1, "entry": 40180, "count": 2}, {"index": 2, "entry": 40180, "count": 5}], "maxCount": 60}
text MidAutumnFestivalFrame/brings1 ""
text MidAutumnFestivalFrame/brings2 "Pet biscuit x5"
# whoever has cakes left reads that it is over
time 864000
wait 1
press MidAutumnFestivalFrame/btn1
wait 0.3
tip RESULT_FESTIVAL_OVER
