# A captain who calls his people elsewhere before they can answer does not shut them in: after two such calls he is not
# heard any more.
hero level 60
passed 1080
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Hazel"
press ConfirmFrame/ok
wait 0.5
neighbour Hazel C2G_TEAM_SET_STATUS {"teamState": 2}
neighbour Hazel C2G_DAILY_ENTER_NOTICE {"index": 2}
question TEAM_CALL2
neighbour Hazel C2G_TEAM_SET_STATUS {"teamState": 1}
neighbour Hazel C2G_DAILY_ENTER_NOTICE {"index": 1}
question TEAM_CALL1
neighbour Hazel C2G_TEAM_SET_STATUS {"teamState": 2}
neighbour Hazel C2G_DAILY_ENTER_NOTICE {"index": 2}
hidden ConfirmFrame
press SecondMenuButton/more_btn
press SecondMenuFrame/team
wait 0.5
press TeamMemberFrame/leave_btn
tip RESULT_TEAM_LEFT
