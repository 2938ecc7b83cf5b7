game
peace
fight 1006
wait 4
still
