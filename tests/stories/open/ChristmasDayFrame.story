game
festival christmas
wait 1
open ChristmasDayFrame
