game
peace
fight 1049
wait 2
still
press FightFunnalFrame/row2/skill
wait 1
