# Whoever has agreed to the team tournament is not asked again because a friend agrees while his own yes is on its way.
hero level 55
passed 1080
game
player Anna
hero level 55
passed 1080
game
player Ben
hero level 55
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
player Anna
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Rowan/join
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
press ConfirmFrame/ok
wait 0.5
press SkyTowerFrame/return
wait 0.5
player Anna
press SkyTowerFrame/return
player Ben
press SkyTowerFrame/return
wait 0.5
slow 0.4
player Rowan
time 5000
wait 1
open WarfareTeamFrame
wait 0.8
press WarfareTeamFrame/attend
wait 1
player Ben
question WARFARE_CONSENT "Rowan"
press ConfirmFrame/ok
player Anna
question WARFARE_CONSENT "Rowan"
press ConfirmFrame/ok
wait 2
player Ben
hidden ConfirmFrame
player Rowan
tip RESULT_WARFARE_ALL_AGREED
