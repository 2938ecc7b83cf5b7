game
open NationWarMyBuildFrame
wait 0.6
press NationWarMyBuildFrame/slot4
wait 0.6
press NationWarBuildInfoFrame/enter
wait 0.6
press NationWarTrainBuildFrame/item1
wait 0.6
