game
open DataFrame
wait 1
press DataFrame/second_menu12
wait 0.5
press DataFrame/window_menu1_2scroll/row1/icon
wait 1
