# The last second of a game: what was begun ends, and the next spin comes too late.
game
time 179190
wait 1
open SoltMachineFrame
wait 0.5
press SoltMachineFrame/one_btn
wait 3
shown SoltMachineFrame
wait 6
press SoltMachineFrame/one_btn
wait 0.5
tip "This game is not on right now."
# nor does a higher VIP level fill it anew: there is nothing to show
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "5"}]}
shown SoltMachineFrame
press SoltMachineFrame/return
wait 0.3
# An egg that is touched too late stays whole: the game is over.
open ZaJinDanFrame
wait 1
time 86380
wait 25
press ZaJinDanFrame/egg1event
tip RESULT_LUCK_OVER
sent nothing
hidden ConfirmFrame
# A window that goes with its game says why.
open AppiontLotteryFrame
wait 1
shown AppiontLotteryFrame
time 604800
wait 2
tip LUCK_OVER
hidden AppiontLotteryFrame
