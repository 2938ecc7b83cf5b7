# Too little money by one leads to more, and nothing is sent.
hero gold 239
game
open SoltMachineFrame
wait 0.5
press SoltMachineFrame/ten_btn
question SOLT_MACHINE_TEXT16 240 10
press ConfirmFrame/ok
sent nothing
tip DO_NOT_HAVE_ENOUGH_GOLD
shown PayFrame
