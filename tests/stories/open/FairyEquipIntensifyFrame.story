game
open FairyEquipOperateFrame
wait 0.3
press FairyEquipOperateFrame/row1/btn
wait 0.3
