# Two spins a day are free. The reels stop one after the other, and tell what was won.
passed 1012
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/luck
wait 0.5
press "LuckGamesFrame/Slot machine/play"
wait 0.5
text SoltMachineFrame/day SOLT_MACHINE_TEXT3 2
press SoltMachineFrame/one_btn
sent C2G_SOLT_MACHINE_GET_DATA {}
wait 0.3
text SoltMachineFrame/day SOLT_MACHINE_TEXT3 1
# nobody spins again or leaves while they turn
press SoltMachineFrame/one_btn
sent nothing
press SoltMachineFrame/return
shown SoltMachineFrame
wait 6

# A blank, an item and diamonds.
server G2C_SOLT_MACHINE_DATA {"prize": 8}
wait 4.5
hidden TimeBoxShowTipsFrame
wait 0.7
tip SOLT_MACHINE_TEXT12
server G2C_SOLT_MACHINE_DATA {"prize": 4}
wait 5.3
press TimeBoxShowTipsFrame/close_btn
wait 0.5
server G2C_SOLT_MACHINE_DATA {"prize": 1}
wait 5.2
tip SOLT_MACHINE_TEXT10 500
sent C2G_LUCK_READ
text SoltMachineFrame/have "You have: 1200"

# Ten at once come as a list, with their cost below.
press SoltMachineFrame/ten_btn
question SOLT_MACHINE_TEXT16 270 10
press ConfirmFrame/ok
sent C2G_SOLT_MACHINE_GET_TENS {}
wait 1
sent C2G_LUCK_READ
text SoltMachineMultFrame/total "Diamonds spent: 270"

# A battle that comes between does not take it away.
fight 1013
wait 1
hidden SoltMachineMultFrame
fought
wait 1
text SoltMachineMultFrame/total "Diamonds spent: 270"
press SoltMachineMultFrame/return
wait 0.3

# It is read behind the battle, too, when the answer comes only then.
open SoltMachineMultFrame
fight 1001
still
server G2C_SOLT_MACHINE_TENS {"spins": [{"cost": 30, "prize": 1}, {"cost": 30, "prize": 3}, {"cost": 30, "prize": 4}, {"cost": 30, "prize": 5}, {"cost": 30, "prize": 6}, {"cost": 30, "prize": 4}]}
fought
wait 1
question "You received: 530 diamonds, Casting water x2, Chest of choice, Bat charm x2"
press ConfirmFrame/ok
wait 0.3

# A battle takes the machine away in the middle of a spin, and its prize is told in a line.
server G2C_SOLT_MACHINE_DATA {"prize": 1}
wait 1
fight 1001
wait 0.3
tip SOLT_MACHINE_TEXT10 500
fought
wait 1
