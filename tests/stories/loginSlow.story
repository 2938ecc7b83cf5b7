# On a slow line the way into the game shows that it waits, and a second press sends nothing.
login
type LoginAuthFrame/account "wren"
press LoginAuthFrame/play
wait 0.3
type LoginRoleSpecFrame/name "Wren"
slow 2
press LoginRoleSpecFrame/create
wait 0.8
shown MsgWaitingFrame
tap 320 830
sent nothing
wait 4
hidden MsgWaitingFrame
press LoginRoleListFrame/enter
wait 0.8
shown MsgWaitingFrame
tap 320 780
sent nothing
slow 0
wait 4
hidden MsgWaitingFrame
shown MainMenuFrame
