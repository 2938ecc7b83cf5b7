# A mass attack that gathers for an hour waits for friends: strangers take what they have left free as it sets out.
hero level 60
game
player Anna
hero level 60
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
online 3000
player Anna
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
press NationWarMainFrame/massAttacks
wait 1
press NationWarPlatformInfoFrame/Rowan/help_btn
wait 0.5
press "NationWarEmbattaleFrame/row1"
press NationWarEmbattaleFrame/sure
wait 0.5
tip GLOBAL_NATION_WAR_CONTENT48
# a third hero fills it, while a fourth one forms his army: from then on that one knows it before
player Clara
hero level 60
game
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
press NationWarMainFrame/massAttacks
wait 1
player Benno
hero level 60
game
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
press NationWarMainFrame/massAttacks
wait 1
press NationWarPlatformInfoFrame/Rowan/help_btn
wait 0.5
press "NationWarEmbattaleFrame/row1"
press NationWarEmbattaleFrame/sure
wait 0.5
tip GLOBAL_NATION_WAR_CONTENT48
player Clara
ready NationWarPlatformInfoFrame/Rowan/help_btn
press NationWarPlatformInfoFrame/Rowan/help_btn
wait 0.5
press "NationWarEmbattaleFrame/row1"
press NationWarEmbattaleFrame/sure
wait 0.5
tip RESULT_NATION_FULL
grey NationWarPlatformInfoFrame/Rowan/help_btn
press NationWarPlatformInfoFrame/Rowan/help_btn
tip RESULT_NATION_FULL
wait 0.5
shown NationWarEmbattaleFrame
