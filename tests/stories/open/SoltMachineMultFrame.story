game
open SoltMachineFrame
wait 0.5
press SoltMachineFrame/ten_btn
wait 0.3
press ConfirmFrame/ok
wait 4
