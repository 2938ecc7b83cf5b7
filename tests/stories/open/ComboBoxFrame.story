game
choices
wait 0.2
