# A march arrives while the hero forms another one for the same point.
hero level 60
pet 113 60
pet 124 60
pet 121 60
game
open NatiomWarActivityFrame
# whoever is not asked any more buys once, too, when he taps twice
press NatiomWarActivityFrame/add
question GLOBAL_NATION_WAR_CONTENT51 1 50
press ConfirmFrame/gouXuan
press ConfirmFrame/ok
wait 1
twice NatiomWarActivityFrame/add
wait 1
text NatiomWarActivityFrame/count GLOBAL_NATION_WAR_CONTENT52 2
press NatiomWarActivityFrame/enter
wait 4
press NationWarMainFrame/page1/cell8_8
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
press NationWarStartGoFrame/fightType_btn4
wait 0.5
press "NationWarEmbattaleFrame/row1"
press "NationWarEmbattaleFrame/row2"
press "NationWarEmbattaleFrame/row3"
press NationWarEmbattaleFrame/sure
wait 0.6
tip GLOBAL_NATION_WAR_CONTENT49
press NationWarQueueInfoFrame/return
wait 0.6

# The point becomes his while he forms a second queue for it.
press NationWarMainFrame/page1/cell8_8
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
press NationWarStartGoFrame/fightType_btn4
wait 0.5
time 700
wait 1.5
tip "World (8, 8) is yours! You get 10 war points."
press "NationWarEmbattaleFrame/row4"
press NationWarEmbattaleFrame/sure
wait 0.6
tip RESULT_NATION_THERE
press NationWarQueueInfoFrame/return
wait 0.6

# From the barracks the way to the city leads back to the map.
press NationWarMainFrame/base
wait 0.6
press NationWarMyBuildFrame/slot1
wait 0.6
press NationWarBuildInfoFrame/enter
wait 0.6
press NationWarCallSoldierFrame/alloc
wait 0.6
press NationWarMyPointFrame/enter
wait 0.6
hidden NationWarMyBuildFrame
shown NationWarMainFrame/mapType
