game
open EquipLottoFrame
wait 0.5
server G2C_LOTTERY_EQUIP {"ltype": 2, "EquipLottoTable": [{"entry": 3001}, {"entry": 1003}, {"entry": 1104}]}
wait 1
