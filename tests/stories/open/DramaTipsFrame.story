game
guide 1
wait 1
