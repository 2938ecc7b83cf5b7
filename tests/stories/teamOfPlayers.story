# Another player invites the hero to a team and calls him to the sky tower. When he begins, each of them has his battle.
hero level 55
passed 1080
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Hazel"
press ConfirmFrame/ok
sent C2G_TEAM_ANSWER {"result": 1}
neighbour Hazel C2G_TEAM_SET_STATUS {"teamState": 1}
neighbour Hazel C2G_DAILY_ENTER_NOTICE {"index": 1}
question TEAM_CALL1
# whoever comes to his team by himself, as after a floor of the tower, is not asked any more
open TeamMemberFrame
hidden ConfirmFrame
press TeamMemberFrame/return
wait 0.5
server G2C_TEAM_CALL {"activity": 1}
question TEAM_CALL1
press ConfirmFrame/cancel
press SecondMenuButton/more_btn
press SecondMenuFrame/team
wait 0.5
text TeamMemberFrame/ready1 TEAM_IS_READY
# a captain who comes back begins nothing until he calls again
neighbour Hazel gone
neighbour Hazel C2G_TEAM_ANSWER
wait 1.5
text TeamMemberFrame/ready1 TEAM_IS_NOT_READY
neighbour Hazel C2G_DAILY_ENTER_NOTICE {"index": 1}
text TeamMemberFrame/ready1 TEAM_IS_READY
# Hazel gives it up, and there is nothing to be ready for until she calls once more
neighbour Hazel C2G_TEAM_SET_STATUS
hidden TeamMemberFrame/start_btn
neighbour Hazel C2G_TEAM_SET_STATUS {"teamState": 1}
neighbour Hazel C2G_DAILY_ENTER_NOTICE {"index": 1}
tip TEAM_CALL1
press TeamMemberFrame/start_btn
neighbour Hazel C2G_DAILY_ENTER_FLOOR
neighbour Hazel C2G_DAILY_FIGHT
wait 2
shown FightFrame
wait 100
shown TeamMemberFrame/start_btn
press TeamMemberFrame/leave_btn
tip RESULT_TEAM_LEFT
