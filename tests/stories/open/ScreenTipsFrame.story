game
banner "The #orangelight temple#rf opens in five minutes."
wait 1
