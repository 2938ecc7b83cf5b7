# Of the last mooncakes that the hero has only those go that still count.
festival midAutumn
item 40180 65
game
wait 1.2
press MainMenuPushFrame1/midAutumn_push_bg
wait 1
press MidAutumnFestivalFrame/btn3
wait 0.7
press MidAutumnFestivalFrame/btn3
wait 0.7
press MidAutumnFestivalFrame/btn3
wait 0.7
press MidAutumnFestivalFrame/btn3
wait 0.7
press MidAutumnFestivalFrame/btn3
wait 0.7
press MidAutumnFestivalFrame/btn2
wait 0.7
press MidAutumnFestivalFrame/btn3
sent C2G_FESTIVAL_MIDAUTUMN_EXCHANGE {"index": 3}
wait 0.7
# five of the ten are left
press MidAutumnFestivalFrame/btn2
tip RESULT_CAKES_ENOUGH
