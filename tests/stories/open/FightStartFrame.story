game
fight 1013
wait 0.2
