passed 1012
game
wait 0.5
server G2C_PET_BREAK_OUT_EVENT {}
wait 0.3
press MainMenuPushFrame3/push_bg
wait 1.5
