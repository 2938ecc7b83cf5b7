# The card of gear that was won tells what this piece gives, not what such gear may give, nor what the next one gives.
item 2405 1
game
open EquipLottoFrame
wait 0.5
server G2C_LOTTERY_EQUIP {"ltype": 1, "EquipLottoTable": [{"entry": 2405, "count": 1}]}
server G2C_ITEMS {"changed": [{"id": 99999, "entry": 2405}]}
wait 6
press EquipLottoShowEquipTipsFrame/equipimage
wait 0.4
text ItemHintFrame/card/details "Speed +6.8% (max. 10%)"
