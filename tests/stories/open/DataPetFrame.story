game
open DataFrame
wait 1
press DataFrame/pets/row1/detail
wait 1
