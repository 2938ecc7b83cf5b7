# The cut-in of an ultimate comes and goes, and the battle goes on behind it.
combined 9008
passed 1055
game
fight 1056
wait 2
press FightBackerFrame/skill_1
# those that are shown on purpose follow one another, and the last waits for a touch
cutin 201 101
cutin 208 105
wait 4
shown FightAttackFrame
image FightAttackFrame/attack_label biSha_105
sent C2G_FIGHT_SHOWN {}
tap 320 500
hidden FightAttackFrame
# in the battle a touch changes nothing
ultimate 2
wait 1
shown FightAttackFrame
image FightAttackFrame/attack_label biSha_136
tap 320 500
shown FightAttackFrame
wait 1.5
hidden FightAttackFrame
