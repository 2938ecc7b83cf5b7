# A clock is set while the hero plays: what the windows count goes by the realm's, as it is from then on.
game
open OrdinaryActivityFrame
server G2C_SERVER_TIME {"serverTime": 1800000000}
wait 1
text OrdinaryActivityFrame/sTime "Server time: 08:00:00"
# what a dead line has held up was true long ago; but whoever is as late again was set back
server G2C_SERVER_TIME {"serverTime": 1799999970}
server G2C_SERVER_TIME {"serverTime": 1799999990}
wait 1
text OrdinaryActivityFrame/sTime "Server time: 08:00:01"
server G2C_SERVER_TIME {"serverTime": 1799996400}
server G2C_SERVER_TIME {"serverTime": 1799996400}
wait 1
text OrdinaryActivityFrame/sTime "Server time: 07:00:01"
