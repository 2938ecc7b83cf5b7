# Whoever comes back after a broken connection is called to where his captain is, unless he is there himself, has left
# that place, or his captain has gone home.
hero level 40
game
player Anna
hero level 40
game
player Rowan
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
player Anna
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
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
press BrokenHistroyActivityListFrame/row1/enter
wait 2
player Anna
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
shown BrokenHistroyLayer/time
hidden ConfirmFrame
press LeaveButtonFrame/return_btn
wait 8
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
hidden ConfirmFrame
player Ben
hero level 40
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/team
wait 0.5
press TeamFrame/Rowan/join
wait 0.5
player Rowan
press ConfirmFrame/ok
wait 1
player Ben
tip TEAM_CALL2
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
question TEAM_CALL2
player Rowan
press LeaveButtonFrame/return_btn
wait 8
player Ben
hidden ConfirmFrame
