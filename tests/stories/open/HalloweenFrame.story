game
festival halloween
wait 1
open HalloweenFrame
