game
before activity
wait 1
