# Whoever taps on sends one cake after the other.
festival midAutumn
item 40180 70
game
wait 1.2
press MainMenuPushFrame1/midAutumn_push_bg
wait 1
tap 320 420
sent C2G_FESTIVAL_MIDAUTUMN_EXCHANGE {"index": 1}
wait 0.4
tap 320 420
sent C2G_FESTIVAL_MIDAUTUMN_EXCHANGE {"index": 1}
wait 0.4
tap 320 420
sent C2G_FESTIVAL_MIDAUTUMN_EXCHANGE {"index": 1}
