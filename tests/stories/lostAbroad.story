# The connection goes while a guest is asked whether he goes home. The question goes with it, and he gets in again.
game
abroad union
wait 3
press MainMenuFrame/shop_btn
question GLOBAL_TIPS
server gone
wait 1
question NET_LOST
press ConfirmFrame/ok
wait 1
hidden ConfirmFrame
press LoginAuthFrame/play
wait 1
shown LoginRoleListFrame

# The server of an event does not answer at all: the title is the way back.
press LoginRoleListFrame/enter
wait 1
slow 12
abroad union
wait 11
question LOGIN_NO_CONNECTION "The server of this event"
press ConfirmFrame/ok
wait 0.5
text LoginAuthFrame/server "Server: Practice realm"
hidden ConfirmFrame
