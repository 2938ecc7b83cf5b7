game
peace
fight 1049
wait 1
still
wait 1
