# Whoever follows a captain who fights without a pause gets home all the same: he rests for a moment after each battle,
# and also when he has left the game and comes back.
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
press AutoFireButtonFrame/Auto_btn
wait 9
player Anna
shown FightTimeFrame/time
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 1.5
hidden FightTimeFrame
wait 6
shown FightTimeFrame/time
fought
wait 2.5
tap 558 195
wait 8
hidden LeaveButtonFrame
