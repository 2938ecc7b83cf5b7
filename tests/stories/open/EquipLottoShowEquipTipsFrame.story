game
open EquipLottoFrame
wait 0.5
server G2C_LOTTERY_EQUIP {"ltype": 1, "EquipLottoTable": [{"entry": 3001}]}
wait 6
