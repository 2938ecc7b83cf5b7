# Whoever is cut off while the light still runs has his prize, and reads at his return what it is.
game
open DailyLotteryFrame
wait 0.5
press DailyLotteryFrame/btn_lotto
wait 1
server gone
press ConfirmFrame/ok
wait 0.5
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.5
question PRIZES_ALL "Coins x3000"
press ConfirmFrame/ok
wait 0.5

# What he has seen, also late, he does not read again.
slow 1
open ActivityLottoFrame
wait 3
press ActivityLottoFrame/btn_lotto
wait 7
shown ActivityLottoShowTipsFrame
server gone
press ConfirmFrame/ok
wait 0.5
press LoginAuthFrame/play
wait 5
press LoginRoleListFrame/enter
wait 5
shown MainMenuFrame
hidden ConfirmFrame
