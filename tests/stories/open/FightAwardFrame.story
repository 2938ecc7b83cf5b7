game
wait 0.5
earned "+3 honour"
wait 0.4
