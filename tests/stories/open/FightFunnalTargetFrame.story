game
fight 1013
wait 1
press FightFunnalFrame/row2/skill
