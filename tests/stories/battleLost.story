# The connection ends in the middle of a battle: the player comes back to a free map, reads how it ended and what it has
# brought him, and fights again.
passed 1006
game
fight 1007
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
tip ITEM_GAIN_TIPS "Star stone" 1
wait 0.5
shown MainMenuFrame
hidden FightTimeFrame
# the pet that he has won
wait 3
text ActivityLottoPetFrame/petName "Yew Archer"
press ActivityLottoPetFrame/btnForClose
wait 0.5
fight 1008
wait 2
shown FightTimeFrame/time

# What he has read at its end he does not read again, wherever he goes from there.
peace
wait 4
sent C2G_FIGHT_READ
