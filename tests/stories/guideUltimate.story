# The first ultimate that waits holds the battle until the newcomer has cast it, or wants no more lessons.
game
guide 6
fight 1040
wait 20
text GuideTipsFrame/content "This pet is full of rage. Tap it, and see what it can do!"
text FightTimeFrame/time "01:47"
press FightFrame/card2
sent C2G_FIGHT_CMD {"fightId": 2}
hidden GuideMaskFrame
wait 1
shown FightAttackFrame
wait 20
hidden GuideMaskFrame
fought
wait 2
guide 6
fight 1040
wait 20
back
question GUIDE_LEAVE
press ConfirmFrame/ok
hidden GuideMaskFrame
wait 10
text FightTimeFrame/time "01:37"
# a connection lost in the midst of it leaves nothing behind
fought
wait 2
guide 6
fight 1040
wait 20
shown GuideMaskFrame
server gone
press ConfirmFrame/ok
wait 0.5
hidden GuideMaskFrame
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
fight 1040
wait 4
text FightTimeFrame/time "01:56"
