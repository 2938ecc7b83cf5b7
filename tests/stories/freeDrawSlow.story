# Nobody pays for what is free: until a draw is answered no other one begins, in a window that was opened anew either.
game
open ActivityLottoFrame
wait 1
slow 1
press ActivityLottoFrame/btn_lotto
wait 0.3
server G2C_RESULT {"code": 10022, "arguments": ["Anna"]}
press ActivityLottoFrame/btn_lotto_ten
press ConfirmFrame/ok
sent nothing
press ActivityLottoFrame/return
wait 0.5
open ActivityLottoFrame
press ActivityLottoFrame/btn_lotto_ten
press ConfirmFrame/ok
sent nothing
wait 10
press ActivityLottoShowTipsFrame/close_btn
wait 0.3
press ActivityLottoFrame/btn_lotto_ten
question LABEL_EQUIP_LOTTO_14 540
press ConfirmFrame/cancel
press ActivityLottoFrame/return
wait 0.5
open SoltMachineFrame
wait 2.5
press SoltMachineFrame/ten_btn
press ConfirmFrame/ok
wait 0.3
press SoltMachineMultFrame/return
wait 0.4
press SoltMachineFrame/one_btn
sent nothing
