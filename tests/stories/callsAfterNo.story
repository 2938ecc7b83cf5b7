# A captain who calls without a pause is not heard any more after two noes, also over a slow line. But whoever joins him
# by himself is called, and whoever gets ready by himself hears what the way there costs.
hero level 60
passed 1080
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Hazel"
press ConfirmFrame/cancel
wait 0.5
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Hazel"
press ConfirmFrame/cancel
wait 0.5
neighbour Hazel C2G_TEAM_JOIN {"activity": 1}
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Hazel/join
wait 0.3
neighbour Hazel C2G_TEAM_ANSWER {"id": $hero, "result": 1}
wait 0.5
press SkyTowerFrame/return
wait 0.5
slow 0.4
neighbour Hazel C2G_TEAM_SET_STATUS {"teamState": 2}
neighbour Hazel C2G_DAILY_ENTER_NOTICE {"index": 2}
wait 1
question TEAM_CALL2
press ConfirmFrame/cancel
neighbour Hazel C2G_TEAM_SET_STATUS {"teamState": 1}
neighbour Hazel C2G_TEAM_SET_STATUS {"teamState": 2}
neighbour Hazel C2G_DAILY_ENTER_NOTICE {"index": 2}
wait 1
question TEAM_CALL2
press ConfirmFrame/cancel
neighbour Hazel C2G_TEAM_SET_STATUS {"teamState": 1}
neighbour Hazel C2G_TEAM_SET_STATUS {"teamState": 2}
neighbour Hazel C2G_DAILY_ENTER_NOTICE {"index": 2}
wait 1
hidden ConfirmFrame
press SecondMenuFrame/team
wait 0.5
press TeamMemberFrame/start_btn
server G2C_TEAM_CALL {"activity": 2, "place": {"id": 50015, "kind": 4, "room": 1}}
wait 1
question CHAOS_FOLLOW "Rust Dunes" "Chaos token" 3
