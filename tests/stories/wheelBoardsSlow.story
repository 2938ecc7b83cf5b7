# Two boards of the wheel of boxes turn, and the server answers late: each shows what it has brought.
item 40002 150
item 40019 150
item 40020 150
game
open TimeBoxEquipLottoFrame
wait 0.5
slow 0.5
press TimeBoxEquipLottoFrame/btn_lotto
wait 0.2
press TimeBoxEquipLottoFrame/menu2
wait 0.3
press TimeBoxEquipLottoFrame/btn_lotto_all
wait 0.6
shown TimeBoxShowTipsFrame/equipimage
press TimeBoxShowTipsFrame/close_btn
wait 1
shown TimeBoxLottoMultFrame/total
press TimeBoxLottoMultFrame/return
wait 0.5

slow 1
# the list of the first board is read before that of the second
press TimeBoxEquipLottoFrame/menu1
wait 1.2
press TimeBoxEquipLottoFrame/btn_lotto_all
wait 0.3
press TimeBoxLottoMultFrame/return
wait 0.3
press TimeBoxEquipLottoFrame/menu3
wait 0.1
press TimeBoxEquipLottoFrame/btn_lotto_all
wait 2.5
press TimeBoxLottoMultFrame/return
wait 1.5
shown TimeBoxLottoMultFrame/total
