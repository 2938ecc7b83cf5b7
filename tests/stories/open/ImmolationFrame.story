game
open SubordinateInfoFrame
press "SubordinateInfoFrame/Oak Stag"
press SubordinateInfoFrame/card_btn
wait 0.5
press AbilityInfoFrame/train_btn
wait 1
