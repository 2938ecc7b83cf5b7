game
open EquipResolveFrame
wait 0.5
press EquipResolveFrame/all_btn
wait 0.3
