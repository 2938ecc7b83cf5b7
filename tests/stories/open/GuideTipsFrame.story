game
guide 1
wait 1
tap 320 800
wait 0.5
tap 320 800
wait 2
