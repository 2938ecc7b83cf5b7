# The map opens where the hero's city lies, and tells when a land is at peace. Whoever rules the palace guards it with a
# new army when the old one has gone home; his own house needs none.
hero level 60
game
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
server G2C_GUOZHAN_PLAYER {"moveValue": 9, "city_x": 16, "city_y": 2}
wait 1
text NationWarMainFrame/pageNumber "2/8"
press NationWarMainFrame/find
wait 0.5
type NationWarFindPointFrame/number1 "8"
type NationWarFindPointFrame/number2 "8"
press NationWarFindPointFrame/find_world
wait 0.5
server G2C_GUOZHAN_POINT {"point": {"kind": 2, "a": 8, "b": 8}, "id": 5, "peace": 99999999999}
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
server G2C_GUOZHAN_POINT {"point": {"kind": 1}, "id": $hero, "helpList": [{"id": $hero, "name": "Rowan"}]}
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
