# The player goes on with another device: this one is told, and may take the account back.
game
neighbour sample C2G_FRIEND_INFO_REQUEST
wait 0.3
question LOGIN_ELSEWHERE
press ConfirmFrame/ok
wait 0.3
shown LoginAuthFrame
hidden MainMenuFrame
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.5
shown MainMenuFrame
