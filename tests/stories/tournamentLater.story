# Three friends have signed up, and their team has ended since. On the day each of them gets in, also whoever has joined
# another team, and they fight as one.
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
player Cleo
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
player Rowan
time 5000
wait 1
open WarfareTeamFrame
wait 0.8
press WarfareTeamFrame/attend
wait 0.5
text WarfareTeamFrame/attend WARFARE_QUXIAOCANSAI
press WarfareTeamFrame/return
wait 0.5
press ActivityFrame/return
wait 0.5
press SecondMenuFrame/team
wait 0.5
press TeamMemberFrame/leave_btn
wait 0.3
press TeamMemberFrame/return
player Ben
press SecondMenuFrame/team
wait 0.5
press TeamMemberFrame/leave_btn
wait 0.3
press TeamMemberFrame/return
wait 0.3
player Cleo
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
player Ben
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Cleo/join
player Cleo
press ConfirmFrame/ok
wait 0.5
press SkyTowerFrame/return
wait 0.5
player Ben
press SkyTowerFrame/return
wait 0.5
time 159780
wait 3
player Rowan
open WarfareTeamFrame
wait 1
press WarfareTeamFrame/enter
wait 4
press WarfareTeamHouseFrame/ready
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
shown WarfareTeamHouseFrame/left_icon1_ready
# the calendar opens where it is about to begin, and not with what is open all day
player Ben
press SecondMenuFrame/richang
wait 0.8
press "OrdinaryActivityFrame/Tournament (Lv.30)/go_btn"
wait 0.8
press ActivityFrame/team_mode
wait 1
press WarfareTeamFrame/enter
wait 4
press WarfareTeamHouseFrame/ready
wait 0.5
press EmbattleFrame/sure_btn
wait 14
shown FightFrame
player Rowan
shown FightFrame
