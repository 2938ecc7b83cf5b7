# Nobody is kept from playing by what others ask: after two noes to the same player, whatever he asks, and after four to
# strangers there is peace, also from what they have waiting. A friend is heard all the same.
hero level 90
passed 1096
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_COMBATTEAM_CREATE {"teamName": "Pack one"}
neighbour Hazel C2G_COMBATTEAM_INVITE {"playerId": $hero}
neighbour Hazel C2G_COMBATTEAM_QUIT
neighbour Hazel C2G_COMBATTEAM_CREATE {"teamName": "Pack two"}
neighbour Hazel C2G_COMBATTEAM_INVITE {"playerId": $hero}
neighbour Hazel C2G_COMBATTEAM_QUIT
neighbour Hazel C2G_COMBATTEAM_CREATE {"teamName": "Pack three"}
neighbour Hazel C2G_COMBATTEAM_INVITE {"playerId": $hero}
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
neighbour Hazel gone
question CORPS_INVITED "Hazel" "Pack one"
press ConfirmFrame/cancel
question CORPS_INVITED "Hazel" "Pack two"
press ConfirmFrame/cancel
sent C2G_TEAM_ANSWER {"result": 0}
wait 0.5
hidden ConfirmFrame
# strangers in turn
neighbour Linden C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Linden C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Linden"
press ConfirmFrame/cancel
wait 0.5
neighbour Maple C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Maple C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Maple"
press ConfirmFrame/cancel
wait 0.5
neighbour Yarrow C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Yarrow C2G_TEAM_INVITE {"id": $hero}
sent C2G_TEAM_ANSWER {"result": 0}
hidden ConfirmFrame
server G2C_FRIENDS {"friends": [{"roleId": 1, "roleName": "Yarrow"}]}
neighbour Yarrow C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Yarrow"
press ConfirmFrame/cancel
wait 61
neighbour Maple C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Maple"
