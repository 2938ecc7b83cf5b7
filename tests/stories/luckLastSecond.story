# What was paid for in the last second of a game is named, though the answer comes after it.
game
time 179195
wait 0.8
open SoltMachineFrame
wait 0.5
slow 1.5
press SoltMachineFrame/ten_btn
wait 0.5
press ConfirmFrame/ok
sent C2G_SOLT_MACHINE_GET_TENS
wait 7
text SoltMachineMultFrame/row8/name "Chest of choice"
