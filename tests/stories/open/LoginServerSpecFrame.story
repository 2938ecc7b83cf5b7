login
press LoginAuthFrame/server
wait 1
