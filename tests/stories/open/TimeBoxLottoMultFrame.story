item 40002 4000
game
time 86400
open TimeBoxEquipLottoFrame
wait 0.5
press TimeBoxEquipLottoFrame/btn_lotto_all
wait 2
