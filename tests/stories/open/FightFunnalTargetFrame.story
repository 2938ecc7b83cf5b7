game
peace
fight 1013
wait 2
press FightFunnalFrame/row2/skill
