game
waiting "Please wait"
