game
time 691200
open EquipLottoFrame
wait 0.5
press EquipLottoFrame/btn_lotto_ten
wait 0.3
press ConfirmFrame/ok
wait 3
