hero name "Rowan"
login
type LoginAuthFrame/account "sample"
press LoginAuthFrame/play
wait 1.3
