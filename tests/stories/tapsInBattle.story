# Whoever taps on all cards that shine orders each ultimate, also while the first one is still on its way.
passed 1040
combined 9008
game
fight 1004
wait 2
press FightBackerFrame/skill_1
wait 2.5
shown FightFrame/ready1
shown FightFrame/ready2
slow 1
press FightFrame/card1
sent C2G_FIGHT_CMD {"fightId": 1}
wait 0.6
press FightFrame/card1
press FightFrame/card2
sent C2G_FIGHT_CMD {"fightId": 2}
