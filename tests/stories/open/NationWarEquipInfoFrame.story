game
open NationWarMyBuildFrame
wait 0.6
press NationWarMyBuildFrame/slot6
wait 0.6
press NationWarBuildInfoFrame/enter
wait 0.6
press NationWarEquipBuildFrame/row2/weapon
wait 0.6
