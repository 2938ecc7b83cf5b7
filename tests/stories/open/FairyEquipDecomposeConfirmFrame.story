game
open FairyEquipDecomposeFrame
wait 0.5
press FairyEquipDecomposeFrame/all_btn
wait 0.3
