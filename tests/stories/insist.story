# Whoever presses the display's button again and again leaves, though a battle takes each question away.
game
close
question LEAVE_GAME
fight 1001
hidden ConfirmFrame
close
question LEAVE_GAME
fought
wait 1
hidden ConfirmFrame
close
left
