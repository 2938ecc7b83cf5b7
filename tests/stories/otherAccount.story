# A mistyped account: the player goes back to the title and names the right one.
hero name "Rowan"
login
type LoginAuthFrame/account "smaple"
press LoginAuthFrame/play
wait 0.3
shown LoginRoleSpecFrame
press LoginRoleSpecFrame/return
wait 0.3
hidden LoginRoleSpecFrame
hidden ConfirmFrame
type LoginAuthFrame/account "sample"
press LoginAuthFrame/play
wait 0.3
text LoginRoleListFrame/name "Rowan"
back
wait 0.3
hidden LoginRoleListFrame
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.3
shown MainMenuFrame
