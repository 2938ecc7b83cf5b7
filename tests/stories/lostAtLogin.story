# The connection goes while the hero waits at the gate: the player is told and begins at the title again.
hero name "Rowan"
login
type LoginAuthFrame/account "sample"
press LoginAuthFrame/play
wait 0.3
shown LoginRoleListFrame
server gone
question NET_LOST
press ConfirmFrame/ok
wait 0.2
hidden LoginRoleListFrame
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.3
shown MainMenuFrame
