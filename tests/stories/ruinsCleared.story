# Who has cleared the last layer of the week is told what it gives, over the door that he is back at.
hero level 70
keeps instances {"runs": [{"instance": 2, "week": 99999, "layer": 10, "wave": 2, "skills": [{"skill": 1, "uses": 1}]}]}
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/enter
wait 0.5
press RuinZoneHouseFrame/skill1
press ConfirmFrame/ok
wait 0.8
hidden RuinZoneHouseFrame
text RuinZonePassFrame/title ABSOZONE_GONGXITONGGUAN 3
press RuinZonePassFrame/close_btn
wait 0.5
press RuinZoneFrame/enter
tip RUIN_ZONE_TIPS19
# Nor can he go back with a team that he has gathered elsewhere.
press RuinZoneFrame/return
wait 0.5
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.6
press TeamFrame/create
wait 0.6
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Edda/choose_btn
wait 1.5
press TeamMemberFrame/return
wait 0.5
press SkyTowerFrame/return
wait 1
press SecondMenuFrame/ruinZone
wait 0.5
grey RuinZoneFrame/team
press RuinZoneFrame/team
tip RESULT_INSTANCE_CLEARED
