game
waiting "Please wait"
wait 1
