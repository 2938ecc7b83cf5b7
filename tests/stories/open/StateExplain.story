game
during BrokenHistory
wait 0.5
press StateFrame/state_image_1
