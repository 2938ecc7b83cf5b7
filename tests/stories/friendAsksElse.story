# A friend who has heard no twice is heard at once about something else, and four times in all.
hero level 90
passed 1096
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
server G2C_FRIENDS {"friends": [{"roleId": 1, "roleName": "Hazel"}]}
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Hazel"
press ConfirmFrame/cancel
wait 0.5
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Hazel"
press ConfirmFrame/cancel
wait 0.5
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
sent C2G_TEAM_ANSWER {"result": 0}
hidden ConfirmFrame
neighbour Hazel C2G_COMBATTEAM_CREATE {"teamName": "Pack one"}
neighbour Hazel C2G_COMBATTEAM_INVITE {"playerId": $hero}
question CORPS_INVITED "Hazel" "Pack one"
press ConfirmFrame/cancel
wait 0.5
neighbour Hazel C2G_COMBATTEAM_QUIT
neighbour Hazel C2G_COMBATTEAM_CREATE {"teamName": "Pack two"}
neighbour Hazel C2G_COMBATTEAM_INVITE {"playerId": $hero}
question CORPS_INVITED "Hazel" "Pack two"
press ConfirmFrame/cancel
wait 0.5
neighbour Hazel C2G_COMBATTEAM_QUIT
neighbour Hazel C2G_COMBATTEAM_CREATE {"teamName": "Pack three"}
neighbour Hazel C2G_COMBATTEAM_INVITE {"playerId": $hero}
sent C2G_COMBATTEAM_DECLINE {}
hidden ConfirmFrame
