# Nobody has to wait for a friend who does not answer, or whose connection is gone. They stay in the team, and follow.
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
player Rowan
press TeamMemberFrame/start_btn
question TEAM_GO_ON "Anna, Ben"
player Ben
press ConfirmFrame/ok
wait 0.3
hidden TeamMemberFrame/remove2
# who has answered is not asked for any more, also when the captain rises meanwhile
player Rowan
wait 0.3
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "9"}]}
question TEAM_GO_ON "Anna"
press ConfirmFrame/cancel
wait 0.6
text TeamMemberFrame/ready2 TEAM_IS_NOT_READY
text TeamMemberFrame/ready3 TEAM_IS_READY
press TeamMemberFrame/start_btn
question TEAM_GO_ON "Anna"
press ConfirmFrame/ok
wait 2
shown FightFrame
player Ben
shown FightFrame
player Anna
hidden FightFrame
# Anna is ready for the next fight, in which Ben is missing
question TEAM_CALL3
press ConfirmFrame/ok
player Ben
fought
wait 1
server gone
player Rowan
fought
wait 1
press RuinZoneHouseFrame/touch
wait 0.3
text TeamMemberFrame/ready2 TEAM_IS_READY
text TeamMemberFrame/ready3 TEAM_IS_GONE
press TeamMemberFrame/start_btn
wait 2
shown FightFrame
player Anna
shown FightFrame
