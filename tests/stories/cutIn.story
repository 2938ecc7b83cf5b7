# The cut-in of an ultimate comes and goes while the battle goes on; one that is shown on purpose waits for a touch.
game
fight 1013
ultimate 1
wait 1.5
shown FightAttackFrame
tap 320 100
shown FightAttackFrame
sent C2G_FIGHT_SHOWN {}
wait 2
hidden FightAttackFrame
cutin 201 101
cutin 208 105
wait 4
shown FightAttackFrame
text FightAttackFrame/attack_label "Warm Breath"
tap 320 100
hidden FightAttackFrame
