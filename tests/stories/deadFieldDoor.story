# Whoever waits at the door of the dead field sees it open, and close half an hour later.
hero level 60
game
time 332170
open AbsoZoneFrame
wait 1
text AbsoZoneFrame/clock "Begins in 00:00:29"
wait 35
text AbsoZoneFrame/clock "Time left 00:29:54"
wait 1800
text AbsoZoneFrame/clock "Open: Sat, 18:30-19:00 server time"
