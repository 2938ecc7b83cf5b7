# Whoever is asked to follow a captain into the world of chaos may take her time, also when his connection breaks there.
# But she is asked no more when he has left it.
hero level 40
item 40008 10
game
player Anna
hero level 40
item 40008 10
game
player Rowan
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50015
wait 0.5
press BrokenHistroyHintFrame/menu4
wait 0.5
press BrokenHistroyHintFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
player Anna
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50015
wait 0.5
press BrokenHistroyHintFrame/team
wait 0.5
press TeamFrame/Rowan/join
wait 0.5
player Rowan
press ConfirmFrame/ok
wait 1
player Anna
press TeamMemberFrame/start_btn
wait 0.5
player Rowan
press TeamMemberFrame/start_btn
wait 0.5
press BrokenHistroyActivityListFrame/row2/enter
wait 1
player Anna
question CHAOS_FOLLOW "Rust Dunes" "Chaos token" 3
player Rowan
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
player Anna
question CHAOS_FOLLOW "Rust Dunes" "Chaos token" 3
player Rowan
press LeaveButtonFrame/return_btn
question CHAOS_LEAVE
press ConfirmFrame/ok
wait 8
player Anna
hidden ConfirmFrame
