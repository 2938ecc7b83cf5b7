game
fight 1013
