# Two friends clear a layer of the ruins, and each of them sees what it has brought.
hero level 55
passed 1080
game
player Anna
hero level 55
passed 1080
game
player Rowan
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
press RuinZoneFrame/team
wait 0.5
press RuinZoneHouseFrame/touch
wait 0.3
player Anna
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/Rowan/join
player Rowan
press ConfirmFrame/ok
wait 0.6
player Anna
press ConfirmFrame/ok
wait 0.5
player Rowan
press TeamMemberFrame/start_btn
# his skills do not wait for whoever still fights: she has them as soon as she has won
wait 1
fought
wait 1
press RuinZoneHouseFrame/skill3
press ConfirmFrame/ok
tip RESULT_INSTANCE_SKILL
press RuinZoneHouseFrame/touch
wait 30
player Anna
text RuinZoneHouseFrame/uses3 "1"
player Rowan
# whoever has won beside him goes on with him, until she says something else
press TeamMemberFrame/start_btn
wait 30
press RuinZoneHouseFrame/touch
wait 0.3
player Anna
text TeamMemberFrame/start_btn TEAM_NOT_YET
press TeamMemberFrame/start_btn
wait 0.3
player Rowan
press TeamMemberFrame/start_btn
question TEAM_GO_ON "Anna"
player Anna
press TeamMemberFrame/start_btn
wait 30
player Anna
wait 0.5
shown RuinZonePassFrame
# whoever still waits there hears where the captain goes next
player Rowan
press RuinZonePassFrame/close_btn
wait 0.5
press RuinZoneHouseFrame/return
wait 0.5
press RuinZoneFrame/return
wait 0.5
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/start
player Anna
tip TEAM_CALL1
