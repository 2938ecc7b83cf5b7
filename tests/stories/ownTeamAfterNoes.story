# Whoever has said no to four strangers, and then opens a team of his own, hears who would like to join it.
hero level 90
passed 1096
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
press ConfirmFrame/cancel
wait 0.5
neighbour Linden C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Linden C2G_TEAM_INVITE {"id": $hero}
press ConfirmFrame/cancel
wait 0.5
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
press ConfirmFrame/cancel
wait 0.5
neighbour Linden C2G_TEAM_INVITE {"id": $hero}
press ConfirmFrame/cancel
wait 0.5
neighbour Maple C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Maple C2G_TEAM_INVITE {"id": $hero}
hidden ConfirmFrame
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
press TeamMemberFrame/return
wait 0.5
neighbour Maple C2G_TEAM_JOIN {"activity": 1, "captain": $hero}
question TEAM_APPLIED "Maple"
