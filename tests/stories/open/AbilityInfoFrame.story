game
open SubordinateInfoFrame
press SubordinateInfoFrame/card_btn
wait 1
