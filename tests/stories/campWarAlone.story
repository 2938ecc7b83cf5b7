# Nobody finds a team in the war of the camps, so whoever leaves it can come back.
hero level 80
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
time 251600
wait 1
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/War of the camps (Lv.35)/go_btn"
wait 1
press ActivityFrame/enter_btn
wait 1
shown CampWarFrame
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
wait 0.5
press CampWarFrame/return
wait 1
hidden CampWarFrame
press ActivityFrame/enter_btn
wait 1
shown CampWarFrame
