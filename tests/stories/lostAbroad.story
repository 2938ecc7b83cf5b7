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
