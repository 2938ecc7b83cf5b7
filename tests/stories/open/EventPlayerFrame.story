passed 1012
game
wait 0.5
press MainMenuPushFrame3/push_bg
wait 1.5
