hero level 45
game
open KnightCopyFrame
wait 0.3
press KnightCopyFrame/enter
wait 0.3
