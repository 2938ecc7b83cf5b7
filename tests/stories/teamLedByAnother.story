# Who has waited for an answer as a captain begins nothing any more once he follows another one.
hero level 55
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/create
player Anna
hero level 55
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/Rowan/join
player Rowan
press ConfirmFrame/ok
wait 3
player Anna
press RuinZoneFrame/return
player Rowan
press TeamMemberFrame/start_btn
question TEAM_GO_ON "Anna"
server G2C_TEAM {}
wait 3
server G2C_TEAM {"members": [{"id": 900001, "name": "Alder", "word": 1}, {"id": $hero, "name": "Rowan", "word": 1}], "teamState": 3}
text TeamMemberFrame/start_btn TEAM_NOT_YET
hidden TagTips1
hidden TagTips2
hidden TagTips3

# The same in the sky tower, where he climbs by himself.
press TeamMemberFrame/return
wait 0.5
press RuinZoneFrame/return
wait 0.5
press SecondMenuFrame/skyTower
wait 0.6
server G2C_TEAM {"members": [{"id": $hero, "name": "Rowan", "word": 1}, {"id": 900001, "name": "Alder"}], "teamState": 3}
press SkyTowerFrame/autoStartBtn
wait 4
question TEAM_GO_ON "Anna"
server G2C_TEAM {}
wait 3
server G2C_TEAM {"members": [{"id": 900001, "name": "Alder", "word": 1}, {"id": $hero, "name": "Rowan", "word": 1}], "teamState": 1}
wait 0.5
hidden TagTips1
hidden TagTips2
hidden TagTips3
