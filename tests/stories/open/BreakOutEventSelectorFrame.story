passed 1012
game
wait 0.5
press MainMenuPushFrame2/push_bg
wait 1.5
