game
festival spring
wait 1
open ChunFenHouseFrame
