game
festival springFestival
wait 1
open SpringFestivalFrame
