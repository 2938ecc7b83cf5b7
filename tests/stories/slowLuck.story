# The server answers late, and the player cannot wait. Nothing is drawn or paid for twice.
game
open MysteriousStoneFrame
wait 5
slow 0.8
press MysteriousStoneFrame/refresh
wait 0.7
press MysteriousStoneFrame/refresh
tip OPERATION_TOO_BUSY_TRY_LATER
wait 7
text MysteriousStoneFrame/free MYSTEROUS_STONE_TITLE5 1
press MysteriousStoneFrame/return
wait 0.3
open LuckyCatFrame
wait 3
press LuckyCatFrame/draw
press ConfirmFrame/ok
wait 1.2
press LuckyCatFrame/draw
tip OPERATION_TOO_BUSY_TRY_LATER
wait 6
text LuckyCatFrame/tier LUCKYCAT_TXT4 1 1
press LuckyCatFrame/return
wait 0.3
open SoltMachineFrame
wait 1
press SoltMachineFrame/one_btn
wait 0.7
press SoltMachineFrame/one_btn
tip OPERATION_TOO_BUSY_TRY_LATER
press SoltMachineFrame/ten_btn
hidden ConfirmFrame
wait 7

# a second fight of the arena costs more than the first
open ChampionFrame
wait 3
tap 320 800
wait 2
press ChampionFrame/buy
press ChampionTipsFrame/sure_btn
press ChampionFrame/buy
tip OPERATION_TOO_BUSY_TRY_LATER
wait 2
press ChampionFrame/buy
text ChampionTipsFrame/lower CHAMPION_TIP_TEST_4 20
