game
open DataFrame
wait 1
press DataFrame/second_menu2
wait 0.5
press DataFrame/skills/row1/icon
wait 1
