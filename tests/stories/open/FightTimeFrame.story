game
peace
fight 1013
wait 4
still
