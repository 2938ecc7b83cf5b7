# The player leaves a battle that the tutorial holds: the next one obeys all its cards.
combined 9008
game
fight 1033
wait 6
freeze 1
press FightTimeFrame/quit_btn
press ConfirmFrame/ok
wait 8
press FightPrizeFrame/return
wait 3
fight 1033
wait 2
press FightBackerFrame/skill_1
ultimate 2
sent C2G_FIGHT_CMD {"fightId": 2}
