# Whatever comes between a turn of the wheel of boxes and its end, the player learns what he has won.
item 40002 150
game
open TimeBoxEquipLottoFrame
wait 0.5
press TimeBoxEquipLottoFrame/btn_lotto
wait 0.3
fight 1001
wait 1
hidden TimeBoxShowTipsFrame
fought
wait 1
shown TimeBoxShowTipsFrame/equipimage
press TimeBoxShowTipsFrame/close_btn
wait 0.5
shown MainMenuFrame

# he cannot wait for the answer
open TimeBoxEquipLottoFrame
wait 0.5
slow 0.5
press TimeBoxEquipLottoFrame/btn_lotto
press TimeBoxEquipLottoFrame/return
wait 1.5
shown TimeBoxShowTipsFrame/equipimage
press TimeBoxShowTipsFrame/close_btn
wait 0.5
open TimeBoxEquipLottoFrame
wait 1.2
press TimeBoxEquipLottoFrame/btn_lotto
wait 1.4
back
wait 2
shown TimeBoxShowTipsFrame/equipimage
press TimeBoxShowTipsFrame/close_btn
wait 0.5
press TimeBoxEquipLottoFrame/btn_lotto_all
wait 0.3
press TimeBoxLottoMultFrame/return
wait 1.5
shown TimeBoxLottoMultFrame/total
