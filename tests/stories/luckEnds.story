# The last second of a game: what was begun ends, then the window goes.
game
time 179190
wait 1
open SoltMachineFrame
wait 0.5
press SoltMachineFrame/one_btn
wait 3
shown SoltMachineFrame
wait 6
hidden SoltMachineFrame
# An egg that is touched too late stays whole: the game is over.
open ZaJinDanFrame
wait 1
time 86380
wait 25
press ZaJinDanFrame/egg1event
sent nothing
hidden ConfirmFrame
