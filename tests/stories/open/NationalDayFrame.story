game
festival nationalDay
wait 1
open NationalDayFrame
