# Whoever has bet on nobody is kept back only until the race begins.
game
time 340500
open HorseRunBeforeFrame
wait 1
press HorseRunBeforeFrame/apply_btn
wait 1
press HorseToSigninFrame/return
question HORSE_RUN_TEXT29
press ConfirmFrame/ok
time 720
wait 2
press HorseToSigninFrame/return
hidden ConfirmFrame
hidden HorseToSigninFrame
