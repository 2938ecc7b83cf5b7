# The connection ends in the battle that reaches a timed goal, and earns a title: the player reads of both as he comes
# back, once.
keeps deeds {"ever": {"battle": 1499}}
passed 1023
game
fight 1024
wait 6
server gone
wait 3
press ConfirmFrame/ok
wait 3
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
tip "Star stone x1"
tip RESULT_FIGHT_WON_ALONE
wait 1
tip RESULT_HONOUR_EARNED "Breaker of sieges"
text ConfirmAwardFrame/title "Cleared in time"
text ConfirmAwardFrame/icon_num "100"
wait 3
press ConfirmAwardFrame/close_btn
wait 0.5
server gone
press ConfirmFrame/ok
wait 0.5
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 1
shown MainMenuFrame
hidden ConfirmAwardFrame
