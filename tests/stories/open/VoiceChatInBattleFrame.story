game
peace
fight 1013
wait 1
still
