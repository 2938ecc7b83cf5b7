game
open BHDoubleUseFrame
wait 0.5
press BHDoubleUseFrame/sure_btn
wait 0.5
