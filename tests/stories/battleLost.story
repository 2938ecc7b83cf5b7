# The connection ends in the middle of a battle: the player comes back to a free map, and fights again.
game
fight 1033
wait 6
server gone
wait 3
press ConfirmFrame/ok
wait 3
hidden FightFrame
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
tip RESULT_FIGHT_WON_ALONE
wait 0.5
shown MainMenuFrame
hidden FightTimeFrame
fight 1033
wait 2
shown FightFrame/card1
