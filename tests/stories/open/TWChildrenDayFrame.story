game
festival children
wait 1
open TWChildrenDayFrame
