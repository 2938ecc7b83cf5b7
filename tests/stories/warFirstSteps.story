# A hero who may join the nation war finds his way from the map to a farm, barracks, soldiers, and a point of his own.
newcomer
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
hero level 35
pet 101 30
pet 124 30
pet 113 30
press LoginRoleListFrame/enter
wait 1
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/nationWar
wait 1
press NatiomWarActivityFrame/enter
wait 4
press NationWarMainFrame/base
wait 0.6
shown NationWarMyBuildFrame/slot1/btnTips
press NationWarMyBuildFrame/slot1
wait 0.5
press NationWarChooseBuildFrame/build4
wait 0.5
# a second tap builds no second farm
twice NationWarBuildInfoFrame/build
wait 0.5
text NationWarMyBuildFrame/queues "1/1"
time 31
wait 2
press NationWarMyBuildFrame/slot2
wait 0.5
press NationWarChooseBuildFrame/build1
wait 0.5
press NationWarBuildInfoFrame/build
wait 0.5
press NationWarMyBuildFrame/slot2
wait 0.5
press NationWarBuildInfoFrame/speedUp
question NATIONWAR_BUILD_CONTENT54 "1"
press ConfirmFrame/wnd/ok
wait 0.5
press NationWarBuildInfoFrame/enter
wait 0.5
press NationWarCallSoldierFrame/count/choose_slider
press NationWarCallSoldierFrame/call
wait 0.5
time 1300
wait 2
text NationWarCallSoldierFrame/soldiers "2400/5000"
back
wait 0.5
back
wait 0.5
back
wait 0.5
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
press NationWarStartGoFrame/fightType_btn4
wait 0.5
press "NationWarEmbattaleFrame/row1"
press "NationWarEmbattaleFrame/row2"
press "NationWarEmbattaleFrame/row3"
press NationWarEmbattaleFrame/soldiers/choose_slider
press NationWarEmbattaleFrame/sure
wait 1
time 1200
wait 1
tip "World (8, 8) is yours! You get 10 war points."
