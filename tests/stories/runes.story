# What a rune needs before it, and what stands before the hall that makes them.
game
open NationWarMainFrame
wait 1
press NationWarMainFrame/base
wait 0.6
press NationWarMyBuildFrame/slot5
wait 0.5
press NationWarBuildInfoFrame/enter
wait 0.5
press NationWarSoldierRuneFrame/menu2
shown "NationWarSoldierRuneFrame/Wasp rune: grade B at least/lock"
# a newer server may have troops that nobody knows here
server G2C_WAR_BASE {"base": {"builds": [{"num": 5, "btype": 2, "stage": 3, "level": 2}], "jobs": [{"num": 9, "work": 3, "kind": 9, "index": 1, "finishTime": 1}]}}
ready "NationWarSoldierRuneFrame/Thistle rune: grade C at least/study"
press NationWarSoldierRuneFrame/return
wait 0.5
# the last rune wants level 4: a higher hall would give nothing
shown NationWarBuildInfoFrame/levelUp
server G2C_WAR_BASE {"base": {"builds": [{"num": 5, "btype": 2, "stage": 3, "level": 4}]}}
hidden NationWarBuildInfoFrame/levelUp
press NationWarBuildInfoFrame/return
wait 0.5
press NationWarMyBuildFrame/slot8
wait 0.5
press NationWarChooseBuildFrame/build2
wait 0.5
# which buildings come first, the server says
server G2C_WAR_BASE {"base": {"foodNum": 3000, "mineralNum": 2000, "gemNum": 20, "builds": [{"num": 1, "btype": 4, "stage": 3, "level": 1}]}}
press NationWarBuildInfoFrame/build
sent C2G_WAR_BASE {"order": {"ask": 1, "num": 8}}
wait 0.5
hidden NationWarBuildInfoFrame
