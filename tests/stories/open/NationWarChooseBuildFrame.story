game
open NationWarMyBuildFrame
wait 0.6
press NationWarMyBuildFrame/slot9
wait 0.6
