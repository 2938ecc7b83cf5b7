# Friends are asked to a tournament until their captain is out of it.
hero level 60
passed 1080
game
player Anna
hero level 60
passed 1080
game
player Ben
hero level 60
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
player Anna
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/Rowan/join
player Ben
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/Rowan/join
player Rowan
press ConfirmFrame/ok
wait 0.5
press ConfirmFrame/ok
wait 0.5
press RuinZoneFrame/return
wait 0.5
open WarfareTeamFrame
wait 0.8
press WarfareTeamFrame/attend
player Anna
press ConfirmFrame/ok
player Ben
press ConfirmFrame/ok
wait 0.5
player Rowan
text WarfareTeamFrame/attend WARFARE_QUXIAOCANSAI
time 164300
wait 3
time 480
wait 7
press WarfareTeamFrame/enter
wait 4
press WarfareTeamHouseFrame/ready
wait 1
player Anna
question TEAM_CALL6
player Rowan
press TeamMemberFrame/return
wait 30.5
fought
player Anna
question TEAM_CALL6
player Rowan
time 3600
wait 3
player Anna
hidden ConfirmFrame
