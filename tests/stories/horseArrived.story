# What a rider has left when he has come in serves nobody: the server says so.
hero level 40
game
open HorseRunBeforeFrame
press HorseRunBeforeFrame/apply_btn
wait 0.5
time 341230
wait 1
press HorseRunBeforeFrame/apply_btn
wait 1
press HorseRunPrepareFrame/choose
wait 1
press HorseAwardFrame/Leap/box
wait 1
press HorseAwardFrame/return
wait 1
press HorseRunPrepareFrame/finish
wait 3
wait 220
press HorseRunMainFrame/skill_icon1
sent C2G_RUNRUNRUN_USE_SKILL {"idIndex": 1}
tip RESULT_INSTANCE_NO_NEED
