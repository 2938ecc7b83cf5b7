# A captain calls his friends to the ruins. Each of them brings two pets, and they begin when everybody is ready.
hero level 45
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/create
wait 0.6
press TeamMemberFrame/return
wait 0.3
hidden TeamFrame
grey RuinZoneFrame/enter
press RuinZoneFrame/enter
tip RUIN_ZONE_TIPS26
press RuinZoneFrame/team
sent C2G_ENTER_DEAD_FIELD_PERSONAL {}
wait 0.5
press RuinZoneHouseFrame/touch
wait 0.3
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Alder/choose_btn
wait 0.5
press TeamMemberFrame/invite3
wait 0.5
press ChooseMemberFrame/Edda/choose_btn
wait 0.8
press TeamMemberFrame/start_btn
question TEAM_GO_ON "Alder, Edda"
wait 1
question TEAM_GO_ON "Edda"
wait 2.5
hidden ConfirmFrame
fought
wait 1
grey RuinZoneHouseFrame/wave1
press RuinZoneHouseFrame/skill2
press ConfirmFrame/ok
tip RESULT_INSTANCE_SKILL
press RuinZoneHouseFrame/return
wait 0.5
hidden RuinZoneHouseFrame

# A look at the sky tower does not change what the team is going to do.
press RuinZoneFrame/return
wait 0.5
press SecondMenuFrame/skyTower
wait 0.5
press SkyTowerFrame/return
sent nothing
