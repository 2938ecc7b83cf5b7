# Whoever opens a team at the tower or in the ruins finds "Start" there. His friend is not called before he taps it, and
# once she is ready it begins.
hero level 55
passed 1080
game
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
player Rowan
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/create
wait 0.6
text TeamMemberFrame/start_btn TEAM_START
player Anna
wait 3
press TeamFrame/Rowan/join
player Rowan
press ConfirmFrame/ok
wait 3
player Anna
hidden ConfirmFrame
press RuinZoneFrame/return
player Rowan
press TeamMemberFrame/start_btn
question TEAM_GO_ON "Anna"
player Anna
question TEAM_CALL3
press ConfirmFrame/ok
wait 0.5
player Rowan
hidden ConfirmFrame
hidden TeamMemberFrame
press RuinZoneHouseFrame/touch
wait 0.5
press TeamMemberFrame/start_btn
wait 3
shown FightFrame
player Anna
shown FightFrame
fought
player Rowan
fought
wait 1
# the next battle does not begin when she leaves: he may not want to fight alone
press RuinZoneHouseFrame/touch
wait 0.5
player Anna
wait 1
press TeamMemberFrame/start_btn
player Rowan
wait 0.5
press TeamMemberFrame/start_btn
question TEAM_GO_ON "Anna"
player Anna
press TeamMemberFrame/leave_btn
player Rowan
tip TEAM_ALL_ANSWERED
wait 2
shown TeamMemberFrame
