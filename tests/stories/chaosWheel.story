# A battle begins while the wheel of boxes turns. After it the player learns what he has won.
item 40002 30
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
shown TimeBoxShowTipsFrame/icon
press TimeBoxShowTipsFrame/close_btn
wait 0.5
shown MainMenuFrame
