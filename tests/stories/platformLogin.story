# A platform with accounts of its own is asked who plays, and no name is typed.
setting canLogin on
setting QD_Key elsewhere
login
hidden LoginAuthFrame/account
press LoginAuthFrame/play
# the platform does not know the player
signedIn 1 {}
hidden LoginRoleSpecFrame
press LoginAuthFrame/play
signedIn 0 {"account": 4711, "token": "a word of the platform"}
shown LoginRoleSpecFrame
sent C2G_LOGIN {"account": "4711", "secret": "a word of the platform"}
write "Wren"
enter
wait 0.3
text LoginRoleListFrame/name "Wren"
enter
wait 0.5
shown MainMenuFrame
