# Each level of a spirit's wings makes faster, and says so.
game
open FairyListFrame
press FairyListFrame/menu2
press FairyListFrame/strengthen
wait 0.3
press "FairyEquipOperateFrame/Mossy Wings/btn"
wait 0.3
text FairyEquipIntensifyFrame/now/value "Speed+3.29%"
press FairyEquipIntensifyFrame/intensify_btn
wait 0.3
text FairyEquipIntensifyFrame/now/value "Speed+3.37%"
