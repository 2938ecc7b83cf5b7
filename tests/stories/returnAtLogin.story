# Whoever has typed his account's name needs no mouse to say that he means a new one.
game
login
wait 0.5
type LoginAuthFrame/account "smaple"
enter
wait 1
question LOGIN_NEW_ACCOUNT "smaple"
enter
wait 0.5
shown LoginRoleSpecFrame
