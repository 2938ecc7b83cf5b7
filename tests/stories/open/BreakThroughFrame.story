game
open SubordinateInfoFrame
press SubordinateInfoFrame/star_btn
wait 1.5
