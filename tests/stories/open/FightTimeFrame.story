game
fight 1013
wait 1
