login
press LoginAuthFrame/server
