# Who reads the applications to his squad stays there when somebody donates to the legion that both are in.
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_FACTION_JOIN {"id": 1}
neighbour Hazel C2G_EMAIL_ALL
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.5
press FriendsFrame/zhandui
wait 0.3
press FriendsFrame/createCorps
wait 0.3
press FriendsFrame/create
type FriendsFrame/corps_name "Night Owls"
press FriendsFrame/found
wait 5
press FriendsFrame/applyList
wait 0.3
neighbour Hazel C2G_COMBATTEAM_JOIN {"teamId": 5}
wait 0.3
shown FriendsFrame/Hazel/agree
neighbour Hazel C2G_FACTION_DONATE
wait 0.3
shown FriendsFrame/Hazel/agree
