# A clock is set while the hero plays: what the windows count goes by the realm's, as it is from then on.
game
open OrdinaryActivityFrame
server G2C_SERVER_TIME {"serverTime": 1800000000}
wait 1
text OrdinaryActivityFrame/sTime "Server time: 08:00:00"
