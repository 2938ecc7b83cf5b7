# "Not again today" agrees to a price, and to none above it.
passed 1012
game
open SoltMachineFrame
wait 0.5
press SoltMachineFrame/one_btn
wait 7
press SoltMachineFrame/one_btn
wait 7
press SoltMachineFrame/one_btn
question SOLT_MACHINE_TEXT7 30
press ConfirmFrame/doNotAskToday
press ConfirmFrame/ok
wait 7
press SoltMachineFrame/one_btn
hidden ConfirmFrame
sent C2G_SOLT_MACHINE_GET_DATA {}
wait 7
press TimeBoxShowTipsFrame/close_btn
wait 0.5
press SoltMachineFrame/ten_btn
question SOLT_MACHINE_TEXT16 300 10
