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
# now that a hero is known here, a slip is asked about
type LoginAuthFrame/account "smaple"
press LoginAuthFrame/play
wait 0.3
hidden LoginRoleSpecFrame
question LOGIN_NEW_ACCOUNT "smaple"
press ConfirmFrame/cancel
wait 0.3
write "s"
text LoginAuthFrame/account "smaples"
# what a phone adds by itself is none
type LoginAuthFrame/account "Sample "
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.3
shown MainMenuFrame
