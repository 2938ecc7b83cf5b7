game
open LegionPangaeaFrame
wait 0.5
press LegionPangaeaFrame/camp3
