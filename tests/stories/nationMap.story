# A hero goes to the world that all servers share, takes a point of it, and brings home what he has won.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/nationWar
wait 1
press NatiomWarActivityFrame/add
question GLOBAL_NATION_WAR_CONTENT51 1 50
press ConfirmFrame/ok
wait 0.5
text NatiomWarActivityFrame/count GLOBAL_NATION_WAR_CONTENT52 1
press NatiomWarActivityFrame/enter
wait 4

# A poor point near his city is guarded by few.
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
grey NationWarEmbattaleFrame/sure
press NationWarEmbattaleFrame/sure
tip GLOBAL_NATION_WAR_CONTENT124
press "NationWarEmbattaleFrame/row1"
press "NationWarEmbattaleFrame/row2"
press "NationWarEmbattaleFrame/row3"
wait 0.3
# a battle in between leaves the army as it is
fight 1001
wait 1
fought
wait 1
press NationWarEmbattaleFrame/sure
wait 0.6
tip GLOBAL_NATION_WAR_CONTENT49
shown NationWarQueueInfoFrame/marches
press NationWarQueueInfoFrame/return
wait 0.6

# It arrives, and the point is his until others come.
time 600
wait 2
tip "World (8, 8) is yours! You get 10 war points."
press NationWarMainFrame/points
wait 0.6
press "NationWarMyPointFrame/World (8, 8)/check"
wait 0.6
time 7200
wait 2
press NationWarPointFrame/collect
question GLOBAL_NATION_WAR_CONTENT133
press ConfirmFrame/ok
wait 0.5
tip "You get 12 shells."
press NationWarPointFrame/slot1/head1
wait 0.6
press NationWarPlayerQueueInfoFrame/recall
wait 0.8
grey NationWarPointFrame/recall
press NationWarPointFrame/close_btn
wait 0.5
press NationWarMyPointFrame/return
wait 0.6
press NationWarMainFrame/queues
wait 0.5
press NationWarQueueInfoFrame/menu2
wait 0.5
text "NationWarQueueInfoFrame/Your city (4, 4)/status" GLOBAL_NATION_WAR_CONTENT54
# who marches to a point of his own comes to guard it
server G2C_GUOZHAN_MY_POINTS {"points": [{"isOwn": true, "pointInfo": {"kind": 2, "a": 4, "b": 8}}]}
server G2C_GUOZHAN_QUEUES {"marches": [{"uid": 7, "endTime": 99999999999, "marchType": 1, "aimPoint": {"kind": 2, "a": 4, "b": 8}}]}
text NationWarQueueInfoFrame/status GLOBAL_NATION_WAR_CONTENT60
server G2C_GUOZHAN_QUEUES {"marches": [{"uid": 7, "endTime": 99999999999, "marchType": 1, "aimPoint": {"kind": 2, "a": 4, "b": 9}}]}
text NationWarQueueInfoFrame/status GLOBAL_NATION_WAR_CONTENT59
press NationWarQueueInfoFrame/return
wait 0.6

# The battle can be read.
press NationWarMainFrame/records
wait 0.6
press NationWarFightRecordFrame/row1/replay
wait 0.5
shown NationWarFightInfoFrame/end
text NationWarFightInfoFrame/row1/line "Rowan attacks Basil Vane."
press NationWarFightInfoFrame/return
press NationWarFightRecordFrame/return
wait 0.6

# Whoever rules a neighbour's city, can be seen from afar; in his own, the hero's queues arrive at once.
press NationWarMainFrame/page1/cell9_9
wait 0.6
shown NationWarPreviewFrame/head
press NationWarPreviewFrame/close_btn
wait 0.4
press NationWarMainFrame/mapType
wait 1
swipe 320 500 320 300
wait 1
press NationWarMainFrame/page1/cell11_6
wait 0.6
press NationWarPointFrame/close_btn
wait 0.5
press NationWarMainFrame/return
question GLOBAL_TUICHU
press ConfirmFrame/ok
wait 3
hidden NationWarMainFrame
# who holds the most of it
open NatiomWarActivityFrame
wait 0.5
press NatiomWarActivityFrame/rank
wait 0.5
text NationWarRankFrame/row1/name "Basil Barrow"
text NationWarRankFrame/row1/level "Lv 57"
text NationWarRankFrame/row4/place WARFARE_QIANG 4
