# Nobody has to wait: he gives up by the button or the key back, or the connection goes, and begins again at the title.
hero name "Rowan"
room 1
neighbour Ash C2G_ENTER_GAME
login
type LoginAuthFrame/account "sample"
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.3
press ChampionTipsFrame/leave
wait 0.3
hidden ChampionTipsFrame
hidden LoginRoleListFrame
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.3
back
wait 0.3
hidden ChampionTipsFrame
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.3
server gone
question NET_LOST
press ConfirmFrame/ok
wait 0.3
hidden ChampionTipsFrame
neighbour Ash gone
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.5
shown MainMenuFrame
