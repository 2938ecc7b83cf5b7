# Who casts the ultimates: the player, by a card, or each pet for itself.
combined 9008
game
fight 1033
wait 2
press FightBackerFrame/skill_1
# a card without rage does nothing
press FightFrame/card1
hidden FightFrame/ready1
ultimate 2
sent C2G_FIGHT_CMD {"fightId": 2}
fight 1033
wait 2
press FightTimeFrame/auto_btn
tip FIGHT_ZIDONGFAZHAO
image FightTimeFrame/auto_btn ziDong
press FightBackerFrame/skill_1
wait 15
sent C2G_FIGHT_CMD {}
wait 40
press FightPrizeFrame/return
wait 1
# the choice stays for the next battle
fight 1033
image FightTimeFrame/auto_btn ziDong
press FightTimeFrame/auto_btn
tip FIGHT_QUXIAOZIDONG
image FightTimeFrame/auto_btn shouDong
# a fight for practice is fought with the player's own pets, and they obey him
peace
wait 1
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/trial
wait 6
ultimate 1
wait 4
hidden FightFrame/ready1
