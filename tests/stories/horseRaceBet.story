# Who does not ride bets, and the shop sells for what riders have earned.
game
time 340500
open HorseRunBeforeFrame
wait 1
press HorseRunBeforeFrame/apply_btn
wait 1
press HorseToSigninFrame/return
question HORSE_RUN_TEXT29
press ConfirmFrame/ok
wait 1
press HorseToSigninFrame/head3
press ConfirmFrame/ok
wait 1
shown HorseToSigninFrame/mark3
press HorseToSigninFrame/head2
tip HORSE_RUN_TEXT37
press HorseToSigninFrame/return
wait 1
time 1500
wait 2
press HorseRunBeforeFrame/rank_btn
wait 1
shown HoreRunRankFrame/row6
press HoreRunRankFrame/return
wait 1
press HorseRunBeforeFrame/score_btn
wait 1
