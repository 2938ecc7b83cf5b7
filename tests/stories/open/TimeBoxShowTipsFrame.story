item 40002 400
game
open TimeBoxEquipLottoFrame
wait 0.5
press TimeBoxEquipLottoFrame/btn_lotto
wait 3
