# When the realm cannot save, its player reads so: a battle does not take that away unread.
passed 1012
game
fight 1013
wait 1
server G2C_RESULT {"code": 1005}
wait 0.5
hidden ConfirmFrame
fought
question RESULT_NOT_SAVED
press ConfirmFrame/ok
