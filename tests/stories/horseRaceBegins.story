# Whoever still chooses skills when the race begins hears why he is back at its door, and has what he had chosen.
hero level 40
game
open HorseRunBeforeFrame
wait 1
press HorseRunBeforeFrame/apply_btn
wait 0.5
time 341230
wait 1
press HorseRunBeforeFrame/apply_btn
wait 1
press HorseRunPrepareFrame/choose
wait 1
press HorseAwardFrame/Leap/box
sent C2G_RUNRUNRUN_PREPARE_INFO {}
text HorseAwardFrame/apply_tips "Time left: 00:01:24"
online 90
wait 1.2
tip HORSE_RUN_BEGUN
hidden HorseAwardFrame
hidden HorseRunPrepareFrame
press HorseRunBeforeFrame/apply_btn
wait 2
shown HorseRunMainFrame
