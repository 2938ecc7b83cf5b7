# Whoever is too young for the place that his team is off to reads why he is not called, and his captain who cannot come.
hero level 60
passed 1080
game
player Ben
hero level 33
passed 1080
game
player Rowan
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
press TeamMemberFrame/return
wait 0.5
player Ben
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Rowan/join
player Rowan
press ConfirmFrame/ok
wait 0.5
press SkyTowerFrame/return
wait 0.5
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press RuinZoneHouseFrame/touch
wait 0.3
tip RESULT_TEAM_CANNOT_COME "Ben"
player Ben
tip RESULT_TEAM_WITHOUT_YOU "Rowan"
player Rowan
# and in the world of chaos the captain hears who it is
press TeamMemberFrame/return
press RuinZoneHouseFrame/return
wait 0.5
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/team
wait 0.5
question HUNDUNSHIJIE16 35 "Ben"
