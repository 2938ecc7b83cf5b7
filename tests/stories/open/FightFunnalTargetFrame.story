game
peace
fight 1013
wait 2
still
press FightFunnalFrame/row2/skill
wait 1
