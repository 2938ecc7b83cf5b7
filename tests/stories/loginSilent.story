# A line that falls silent at the gate: the player is told once, and keeps the name that he has typed.
hero name "Rowan"
login
type LoginAuthFrame/account "sample"
press LoginAuthFrame/play
wait 0.3
back
wait 0.3
type LoginAuthFrame/account "smaple"
press LoginAuthFrame/play
wait 0.3
press ConfirmFrame/cancel

# The answer for the name that he has given up is not taken for the next one's.
slow 7
press LoginAuthFrame/play
wait 10.7
press ConfirmFrame/ok
slow 0
type LoginAuthFrame/account "sample"
press LoginAuthFrame/play
wait 5
text LoginRoleListFrame/name "Rowan"
back
wait 0.3
type LoginAuthFrame/account "smaple"
press LoginAuthFrame/play
wait 0.3
press ConfirmFrame/cancel

slow 3
press LoginAuthFrame/play
wait 1
server gone
question NET_LOST
press ConfirmFrame/ok
wait 0.5
text LoginAuthFrame/account "smaple"

press LoginAuthFrame/play
wait 9.5
press ConfirmFrame/cancel
slow 12
press LoginAuthFrame/play
wait 11
question LOGIN_NO_CONNECTION "Practice realm"
press ConfirmFrame/ok
server gone
wait 0.5
hidden ConfirmFrame
