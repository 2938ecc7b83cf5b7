game
festival newYear
wait 1
open NewYearDayFrame
