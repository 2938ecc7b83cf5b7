# The last three spins of a day are not the first ten of the next: the price is asked again.
game
open SoltMachineFrame
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"slotDayCount\": 47}"}]}
press SoltMachineFrame/ten_btn
question SOLT_MACHINE_TEXT16 90 3
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"slotDayCount\": 0}"}]}
press ConfirmFrame/ok
wait 0.3
tap 418 565
sent nothing
question SOLT_MACHINE_TEXT16 240 10
press ConfirmFrame/ok
sent C2G_SOLT_MACHINE_GET_TENS {}
