game
open NationWarMyBuildFrame
wait 0.6
press NationWarMyBuildFrame/slot5
wait 0.6
press NationWarBuildInfoFrame/enter
wait 0.6
press "NationWarSoldierRuneFrame/Badger rune: grade C at least/make"
wait 0.6
