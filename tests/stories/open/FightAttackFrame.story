game
peace
fight 1049
wait 2
still
cutin 201 101
wait 1
