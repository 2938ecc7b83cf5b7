# Whoever presses "Enter" in a tunnel is told when nothing comes.
hero name "Rowan"
login
type LoginAuthFrame/account "sample"
press LoginAuthFrame/play
wait 0.3
slow 12
press LoginRoleListFrame/enter
wait 11
question LOGIN_NO_CONNECTION "Practice realm"
