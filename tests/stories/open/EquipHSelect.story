game
open EquipHecheng
wait 1
press EquipHecheng/slot1
wait 1
