# A rider may not bet, and nobody asks him to stay for it.
hero level 40
game
open HorseRunBeforeFrame
wait 1
press HorseRunBeforeFrame/apply_btn
wait 0.5
time 340500
wait 1
press HorseRunBeforeFrame/apply_btn
wait 1
press HorseToSigninFrame/return
hidden ConfirmFrame
hidden HorseToSigninFrame
