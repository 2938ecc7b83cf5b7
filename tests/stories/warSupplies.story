# Supplies are sold only to whoever can go on with them, and war gems to whoever cannot pay for any.
keeps warBase {"base": {"builds": [{"num": 4, "btype": 3, "level": 1, "stage": 3}], "trainings": [{"id": 1, "level": 1}]}}
game
open NationWarMyBuildFrame
wait 0.5
press NationWarMyBuildFrame/slot4
wait 0.5
press NationWarBuildInfoFrame/enter
wait 0.5
press NationWarTrainBuildFrame/item1
wait 0.5
press NationWarSoldierInfoFrame/levelUp
tip NATIONWAR_BUILD_CONTENT35
hidden NationWarResExchangeFrame
press NationWarSoldierInfoFrame/return
wait 0.5
press NationWarTrainBuildFrame/item2
wait 0.5
press NationWarSoldierInfoFrame/levelUp
tip NATIONWAR_BUILD_CONTENT21
wait 0.5
back
wait 0.5
shown NationWarResExchangeFrame
