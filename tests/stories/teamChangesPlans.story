# Friends are asked to where their captain is, and to nowhere else. Whoever leads them next goes on from there.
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
press RuinZoneFrame/team
wait 0.6
press RuinZoneHouseFrame/touch
wait 0.3
player Anna
question TEAM_CALL3
press ConfirmFrame/ok
wait 0.3
player Ben
question TEAM_CALL3
# Rowan thinks again: one friend is asked anew, and the other, who was ready, is not ready for this
player Rowan
press TeamMemberFrame/return
wait 0.3
press RuinZoneHouseFrame/return
wait 0.3
player Ben
hidden ConfirmFrame
player Rowan
press RuinZoneFrame/return
wait 0.3
press SecondMenuFrame/knightCopy
wait 0.3
press KnightCopyFrame/team
wait 0.5
press KnightHouseFrame/touch
wait 0.3
player Anna
tip TEAM_CALL4
text TeamMemberFrame/ready2 TEAM_IS_NOT_READY
press TeamMemberFrame/start_btn
player Ben
question TEAM_CALL4
press ConfirmFrame/cancel
player Rowan
tip RESULT_TEAM_STAYS "Ben"
player Ben
press RuinZoneFrame/return
wait 0.3
press SecondMenuFrame/team
wait 0.5
press TeamMemberFrame/start_btn
player Rowan
wait 0.5
press TeamMemberFrame/start_btn
wait 2
fought
player Anna
fought
player Ben
fought
wait 1
# between two fights Rowan leaves his friends, and the next captain begins
player Rowan
press KnightHouseFrame/touch
wait 0.3
press TeamMemberFrame/leave_btn
wait 1
player Ben
press TeamMemberFrame/start_btn
wait 1
player Anna
press TeamMemberFrame/start_btn
wait 2
shown FightFrame
