# Whoever leaves the wheel of boxes before it stands still is told in a line what he has won, and no card follows him.
item 40002 150
game
open TimeBoxEquipLottoFrame
wait 0.5
press TimeBoxEquipLottoFrame/btn_lotto
wait 0.3
fight 1001
fought
wait 1
hidden TimeBoxShowTipsFrame
press TimeBoxEquipLottoFrame/return
wait 0.5

# he cannot wait for the answer
open TimeBoxEquipLottoFrame
wait 0.5
slow 0.5
press TimeBoxEquipLottoFrame/btn_lotto
press TimeBoxEquipLottoFrame/return
wait 1.5
server G2C_ROBBER_LOTTERY {"infoList": [{"item": {"entry": 40001, "count": 2}, "stopIndex": 1}]}
wait 0.7
tip ITEM_GAIN_TIPS "Stamina potion" 2
hidden TimeBoxShowTipsFrame
open TimeBoxEquipLottoFrame
wait 1.2
press TimeBoxEquipLottoFrame/btn_lotto
wait 1.4
back
wait 2
sent C2G_LUCK_READ
shown TimeBoxShowTipsFrame/equipimage
press TimeBoxShowTipsFrame/close_btn
wait 0.5
press TimeBoxEquipLottoFrame/btn_lotto_all
wait 0.3
press TimeBoxLottoMultFrame/return
wait 1.5
shown TimeBoxLottoMultFrame/total
