# An invitation into a squad waits for its answer, also through a battle, and can be repeated.
hero level 90
passed 1096
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_COMBATTEAM_CREATE {"teamName": "Night Owls"}
neighbour Hazel C2G_COMBATTEAM_INVITE {"playerId": $hero}
question CORPS_INVITED "Hazel" "Night Owls"
press ConfirmFrame/cancel
sent C2G_COMBATTEAM_DECLINE {}
wait 0.2
fight 1012
wait 1
neighbour Hazel C2G_COMBATTEAM_INVITE {"playerId": $hero}
wait 1
hidden ConfirmFrame
fought
question CORPS_INVITED "Hazel" "Night Owls"
press ConfirmFrame/ok
wait 0.2
tip RESULT_CORPS_ENTERED "Night Owls"
