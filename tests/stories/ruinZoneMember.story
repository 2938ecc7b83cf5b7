# The captain calls the hero, who says that he is ready: then they begin.
hero level 45
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/row1/join
wait 0.6
hidden TeamFrame
wait 2
question TEAM_CALL3
press ConfirmFrame/ok
sent C2G_TEAM_QUEUE {"op": 1}
wait 4
fought
wait 1
press TeamMemberFrame/return
wait 0.3
grey RuinZoneHouseFrame/wave1
press RuinZoneHouseFrame/skill1
tip RUIN_ZONE_TIPS23
press RuinZoneHouseFrame/return
question RUIN_ZONE_TIPS27
press ConfirmFrame/ok
wait 0.5
hidden RuinZoneHouseFrame

# a captain who has something else in mind takes nobody there
ready RuinZoneFrame/team
server G2C_TEAM {"members": [{"id": 900001, "name": "Alder"}, {"id": $hero, "name": "Rowan"}], "teamState": 1}
grey RuinZoneFrame/team
press RuinZoneFrame/team
tip TEAM_TEXT_ONLY_CAPTAIN_ENTER2
