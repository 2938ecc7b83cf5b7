game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/trial
wait 1
