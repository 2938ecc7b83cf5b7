# A captain calls his friends to the ruins: each brings two pets, and nobody is left behind.
hero level 45
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
picture /tmp/instances/s/team1.png
press TeamFrame/create
wait 0.6
hidden TeamFrame
press RuinZoneFrame/enter
tip RUIN_ZONE_TIPS26
press RuinZoneFrame/team
sent C2G_ENTER_DEAD_FIELD_PERSONAL {}
wait 0.5
shown TeamMemberFrame
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Alder/choose_btn
wait 0.5
press TeamMemberFrame/invite3
wait 0.5
press ChooseMemberFrame/Edda/choose_btn
wait 0.2
picture /tmp/instances/s/team2.png
press TeamMemberFrame/start_btn
tip TEAM_WAIT_FOR_ALL
wait 2.5
picture /tmp/instances/s/team3.png
press TeamMemberFrame/start_btn
wait 2
picture /tmp/instances/s/team4.png
fought
wait 5
picture /tmp/instances/s/team5.png
press TeamMemberFrame/return
wait 0.3
press RuinZoneHouseFrame/skill2
press ConfirmFrame/ok
tip RESULT_INSTANCE_SKILL
press RuinZoneHouseFrame/return
wait 0.5
hidden RuinZoneHouseFrame
