game
open DataFrame
wait 1
press DataFrame/window_menu1_1scroll/row1/detail
wait 1
