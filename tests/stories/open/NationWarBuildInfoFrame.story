game
open NationWarMyBuildFrame
wait 0.6
press NationWarMyBuildFrame/slot2
wait 0.6
