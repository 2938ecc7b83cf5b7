# A guest who is asked whether to leave, and stays, goes on writing where he was.
setting JoinedRealm http://192.168.1.20:4700/version
login
type LoginAuthFrame/account "Ro"
close
press LeaveQuestion/cancel
write "wan"
text LoginAuthFrame/account "Rowan"
# while he writes nothing, Return is a yes
tap 320 100
close
enter
shown LeaveQuestion
wait 1
enter
left
