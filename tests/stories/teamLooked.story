# A captain who lives here waits a minute for a player whose connection is gone, whoever looks for a team meanwhile.
hero level 45
game
player Anna
hero level 45
game
player Rowan
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/row1/join
wait 0.5
server gone
player Anna
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
shown TeamFrame/row1/join
player Rowan
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
question TEAM_CALL3
press ConfirmFrame/cancel
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/team
wait 0.5
text TeamMemberFrame/name3 "Rowan"
