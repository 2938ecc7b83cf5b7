game
peace
fight 1049
wait 2
still
press FightFunnalFrame/skill_2
wait 1
