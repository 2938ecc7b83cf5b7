# Whoever has too few moves for a mass attack reads it before he forms his army.
hero level 60
game
player Anna
hero level 60
keeps warBase {"base": {"point": 0, "lastUpdateTime": 1700000000}}
game
player Rowan
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
press NationWarMainFrame/find
wait 0.5
type NationWarFindPointFrame/number1 "8"
type NationWarFindPointFrame/number2 "8"
press NationWarFindPointFrame/find_world
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
press NationWarStartGoFrame/fightType_btn3
wait 0.5
press "NationWarEmbattaleFrame/row1"
press NationWarEmbattaleFrame/sure
wait 0.6
player Anna
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
press NationWarMainFrame/massAttacks
wait 1
grey NationWarPlatformInfoFrame/Rowan/help_btn
press NationWarPlatformInfoFrame/Rowan/help_btn
tip RESULT_NATION_POINTS
wait 0.5
shown NationWarEmbattaleFrame
