# The map opens where the hero's city lies, and tells when a land is at peace. Whoever rules the palace guards it with a
# new army when the old one has gone home; his own house needs none. Another server need not name who defends a land.
hero level 60
game
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
server G2C_GUOZHAN_PLAYER {"moveValue": 9, "city_x": 16, "city_y": 2}
wait 1
text NationWarMainFrame/pageNumber "2/8"
server G2C_GUOZHAN_QUEUES {"marches": [{"uid": 7, "endTime": 99999999999, "startPoint": {"a": 16, "b": 2}, "aimPoint": {"kind": 2, "a": 18, "b": 4}}]}
shown NationWarMainFrame/march1/head
press NationWarMainFrame/find
wait 0.5
type NationWarFindPointFrame/number1 "8"
type NationWarFindPointFrame/number2 "8"
press NationWarFindPointFrame/find_world
wait 0.5
server G2C_GUOZHAN_POINT {"point": {"kind": 2, "a": 8, "b": 8}, "id": 5, "peace": 99999999999, "strongPointInfo": 1, "helpList": [{"id": 5}, {"queue": [113]}]}
press NationWarPointFrame/fight
tip GLOBAL_NATION_WAR_CONTENT114
wait 0.5
press NationWarChooseStartFrame/close_btn
wait 0.5
server G2C_GUOZHAN_POINT {"point": {"kind": 2, "a": 8, "b": 8}, "id": 5, "strongPointInfo": 1, "helpList": [{"id": 5}, {"queue": [113]}]}
text NationWarPointFrame/name1 "5"
shown NationWarPointFrame/slot4
press NationWarPointFrame/slot2/head2
wait 0.5
shown NationWarPlayerQueueInfoFrame/pets
press NationWarPlayerQueueInfoFrame/return
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
shown NationWarStartGoFrame
press NationWarStartGoFrame/close_btn
wait 0.5
press NationWarPointFrame/close_btn
wait 0.5
server G2C_GUOZHAN_PAGE {"page": 2, "sides": [40000]}
swipe 100 200 500 600
wait 1
press NationWarMainFrame/page1/cell1_1
tip GLOBAL_NATION_WAR_CONTENT114

press NationWarMainFrame/find
wait 0.5
type NationWarFindPointFrame/number3 "0"
type NationWarFindPointFrame/number4 "0"
press NationWarFindPointFrame/find_city
wait 0.5
server G2C_GUOZHAN_POINT {"point": {"kind": 1}, "id": $hero, "strongPointInfo": 1, "helpList": [{"id": $hero, "name": "Rowan"}]}
hidden NationWarPointFrame/slot4
press NationWarPointFrame/slot1/head1
wait 0.5
press NationWarPlayerQueueInfoFrame/add
wait 0.5
grey NationWarStartGoFrame/fightType_btn1
hidden NationWarStartGoFrame/sure_bg
press NationWarStartGoFrame/close_btn
wait 0.5
press NationWarPointFrame/close_btn
wait 0.5

press NationWarMainFrame/find
wait 0.5
type NationWarFindPointFrame/number3 "14"
type NationWarFindPointFrame/number4 "6"
press NationWarFindPointFrame/find_city
wait 0.5
press NationWarPointFrame/slot1/head1
wait 0.5
hidden NationWarPlayerQueueInfoFrame/add
