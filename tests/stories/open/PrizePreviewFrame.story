game
open DailyAimFrame
wait 0.5
press DailyAimFrame/box5
wait 0.5
