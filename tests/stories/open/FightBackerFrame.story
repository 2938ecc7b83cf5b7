game
combined 9006 9003
peace
fight 1049
wait 1
still
wait 1
