# Each tap claims the next reward, which has moved up to where he taps.
passed 1013
game
press MainMenuPushFrame2/sevenDay_btn
wait 0.5
press NewPlayerAimFrame/menu2
wait 1
tap 526 305
sent C2G_SEVEN_DAY_GET_PRIZE {"prizeIndex": 23}
wait 0.4
tap 526 305
sent C2G_SEVEN_DAY_GET_PRIZE {"prizeIndex": 24}
press NewPlayerAimFrame/return
wait 0.5

# so it is with the goals of each day
time 604800
wait 1
open ImmolationFrame
press ImmolationFrame/feed_btn
wait 0.5
press ImmolationFrame/close_btn
open TeamSkillFrame
press TeamSkillFrame/card1/shenji1
wait 0.5
press TeamSkillFrame/return
wait 1
press MainMenuPushFrame2/dayAim_btn
wait 1
tap 526 490
sent C2G_OPERATE_INFO_PRIZE {"getIndex": 109}
wait 0.4
tap 526 490
sent C2G_OPERATE_INFO_PRIZE {"getIndex": 110}
