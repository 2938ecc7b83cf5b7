# A server may plan no tournament, and leave out who no longer plays.
game
open GlobalWarfareFrame
wait 1
server G2C_WUDOU_DETAIL {"kind": 2}
hidden GlobalWarfareFrame/open
press GlobalWarfareFrame/btn
tip GLOBAL_WUFUJINRU
press GlobalWarfareFrame/list
wait 0.5
server G2C_WUDOU_LIST {"kind": 2, "list": 1, "sides": [{"id": 7, "members": [{"id": 7, "name": "Fern", "body": 101, "level": 30}]}, {"id": 8}]}
text GlobalWarfareRegRankFrame/row1/name "Fern"
hidden GlobalWarfareRegRankFrame/row2/bet
press GlobalWarfareRegRankFrame/return
wait 0.5
open WarfareTeamFrame
wait 1
slow 1
server G2C_WUDOU_DETAIL {"kind": 1, "champion": {"id": 7, "members": [{"id": 7, "name": "Fern", "body": 101, "level": 30}]}}
wait 1.3
shown WarfareTeamFrame/ex_champion_icon1
hidden WarfareTeamFrame/ex_champion_icon2
# his own team is there, whoever is not named
server G2C_WUDOU_PREPARE {"kind": 1}
wait 1.3
shown WarfareTeamHouseFrame/right_icon1_not_appear
hidden WarfareTeamHouseFrame/left_icon1_not_appear
