# Friends who are ready follow their captain from one place straight to the next. Nobody is led to where he is not.
hero level 50
passed 1080
game
player Anna
hero level 50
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
player Rowan
press ConfirmFrame/ok
wait 0.5
press RuinZoneFrame/team
wait 0.6
press RuinZoneHouseFrame/touch
wait 0.3
shown TeamMemberFrame
# a notice has led Rowan on from there
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/team
wait 1
player Anna
question TEAM_CALL2
press ConfirmFrame/ok
wait 0.5
wait 0.5
player Rowan
text TeamMemberFrame/ready2 TEAM_IS_READY
press TeamMemberFrame/start_btn
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 2
shown BrokenHistroyLayer/time
player Anna
shown BrokenHistroyLayer/time
# Rowan calls Anna to the tower, and stays where he is
press LeaveButtonFrame/return_btn
wait 8
player Rowan
open SkyTowerFrame
wait 0.6
press SkyTowerFrame/start
wait 0.5
player Anna
question TEAM_CALL1
press ConfirmFrame/ok
wait 0.5
wait 3
hidden FightFrame
text TeamMemberFrame/start_btn TEAM_NOT_YET
