# The world of chaos on a slow connection: whoever is on his way in waits, and each answer belongs to its question.
robbed 2000017
robbed 2000018
item 40002 30
item 40019 30
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/revenge
wait 0.5
slow 0.8
tap 466 124
wait 0.3
tap 466 210
wait 1.5
question HUNDUNSHIJIE30 "Tilda Rowe" "Weeping Hollow" "room 2"
press ConfirmFrame/ok
wait 0.3
question HUNDUNSHIJIE30 "Willa Vane" "Weeping Hollow" "room 2"
press ConfirmFrame/ok
press RevengeListFrame/return
wait 0.5

# two boards of the wheel turn, and each gives its own: the second card waits for the first
press BrokenHistroyFrame/wheel
wait 2
press TimeBoxEquipLottoFrame/btn_lotto
wait 0.2
press TimeBoxEquipLottoFrame/menu2
wait 0.5
press TimeBoxEquipLottoFrame/btn_lotto
wait 1.2
text TimeBoxShowTipsFrame/equipname "Legend powder box"
wait 1
press TimeBoxShowTipsFrame/close_btn
wait 0.5
text TimeBoxShowTipsFrame/equipname "Moon silver"
press TimeBoxShowTipsFrame/close_btn
wait 0.5
press TimeBoxEquipLottoFrame/return
wait 0.5

# an impatient tap on the way back leads nowhere
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 2
press BrokenHistroyActivityListFrame/row1/enter
wait 0.2
tap 580 905
wait 2
press EmbattleFrame/sure_btn
wait 0.3
tap 580 905
wait 0.5
shown MsgWaitingFrame
wait 2
shown BrokenHistroyLayer
