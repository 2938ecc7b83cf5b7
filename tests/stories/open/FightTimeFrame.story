game
peace
fight 1049
wait 4
still
