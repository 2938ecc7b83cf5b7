# Whoever says no to the same question twice is left in peace for a minute, and the other one hears the third no at once.
hero level 90
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Linden C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Hazel"
press ConfirmFrame/cancel
sent C2G_TEAM_ANSWER {"result": 0}
wait 0.5
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Hazel"
press ConfirmFrame/cancel
wait 0.5
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
wait 0.5
hidden ConfirmFrame
# Somebody else may ask.
neighbour Linden C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Linden"
press ConfirmFrame/cancel
wait 60
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Hazel"
