hero gold 9000
game
open ActivityLottoFrame
wait 0.5
press ActivityLottoFrame/btn_lotto_ten
wait 0.3
press ConfirmFrame/ok
wait 3
