# The connection goes in the middle of a wait: the player is told and may log in again.
game
waiting "Asking the realm"
shown MsgWaitingFrame
server gone
hidden MsgWaitingFrame
question NET_LOST
press ConfirmFrame/ok
wait 0.2
shown LoginAuthFrame
hidden MainMenuFrame
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.3
shown MainMenuFrame
