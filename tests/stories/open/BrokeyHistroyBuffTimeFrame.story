game
during BrokenHistory
wait 0.5
