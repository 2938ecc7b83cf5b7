game
open SkyTowerFrame
press SkyTowerFrame/team
wait 1
