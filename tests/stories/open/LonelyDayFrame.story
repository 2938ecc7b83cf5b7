game
festival singlesDay
wait 1
open LonelyDayFrame
