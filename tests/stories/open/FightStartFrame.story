game
fight 1049
wait 0.2
