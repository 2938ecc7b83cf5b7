game
open LegionTroopsFrame
press LegionTroopsFrame/open
wait 0.5
press LegionTroopsFrame/route1
