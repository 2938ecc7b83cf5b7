# Stamina comes back before the eyes of who rests.
hero power 30
game
time 3600
wait 1
text MainTopFrame/power "40"
time 86400
wait 1
text MainTopFrame/power "100"
