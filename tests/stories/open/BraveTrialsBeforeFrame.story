game
open BraveTrialsBeforeFrame
wait 0.5
press BraveTrialsBeforeFrame/check2
wait 1
