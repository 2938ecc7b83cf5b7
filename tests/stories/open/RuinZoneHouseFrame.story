hero level 45
game
open RuinZoneFrame
wait 0.3
press RuinZoneFrame/enter
wait 0.8
