# Whoever has bet on nobody is kept back only until the race begins. Whoever still thinks about it then hears so, and
# stands before its door.
hero store_cash 9999
game
time 340500
open HorseRunBeforeFrame
wait 1
press HorseRunBeforeFrame/apply_btn
wait 1
press HorseToSigninFrame/return
question HORSE_RUN_TEXT29
press ConfirmFrame/ok
press HorseToSigninFrame/row3/head
question "Bet 10000 coins on Hugo Reed?#brNot enough coins"
online 700
wait 1.2
tip HORSE_RUN_BETS_OVER
hidden ConfirmFrame
hidden HorseToSigninFrame
press HorseRunBeforeFrame/apply_btn
wait 2
shown HorseRunMainFrame
