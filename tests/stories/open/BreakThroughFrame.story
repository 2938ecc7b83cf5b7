game
open SubordinateInfoFrame
press SubordinateInfoFrame/star_btn
wait 0.5
