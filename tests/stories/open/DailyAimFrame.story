game
time 604800
open DailyAimFrame
wait 0.5
