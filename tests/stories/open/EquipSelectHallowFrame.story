game
open EquipHallowsFusingFrame
wait 1
press EquipHallowsFusingFrame/mainweaponbtn
wait 1
