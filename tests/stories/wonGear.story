# The card of gear that was won tells what this piece gives, not what such gear may give, nor what the next one gives.
item 2405 1
item 1003 1
game
open EquipLottoFrame
wait 0.5
server G2C_LOTTERY_EQUIP {"ltype": 1, "EquipLottoTable": [{"entry": 2405, "count": 1}]}
server G2C_ITEMS {"changed": [{"id": 99999, "entry": 2405}]}
wait 6
press EquipLottoShowEquipTipsFrame/equipimage
wait 0.4
text ItemHintFrame/card/details "Speed+6.8% (max. 10%)"
back
wait 0.3
press EquipLottoShowEquipTipsFrame/close_btn
wait 0.4
# The wheel of boxes names the piece. Whoever has turned to another board reads of it before it is in his bag.
open TimeBoxEquipLottoFrame
wait 0.5
server G2C_ROBBER_LOTTERY {"infoList": [{"item": {"id": 99998, "entry": 1003}, "stopIndex": 2}]}
server G2C_ITEMS {"changed": [{"id": 99998, "entry": 1003, "enhance_level": 7}]}
wait 0.6
press TimeBoxShowTipsFrame/equipimage
wait 0.4
text ItemHintFrame/card/level "Needs level:10   Enhanced:7"
