game
cutin 201 101
wait 1
