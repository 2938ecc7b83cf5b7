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

# The player is told the same when nothing comes for ten seconds. The answer is welcome all the same.
slow 6
press LoginRoleListFrame/enter
wait 11
question LOGIN_NO_CONNECTION "Practice realm"
press ConfirmFrame/ok
wait 2
shown MainMenuFrame
