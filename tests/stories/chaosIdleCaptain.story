# A captain who has put his device down leads nobody: after a minute his friend fights on by herself, until he does.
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
press AutoFireButtonFrame/Auto_btn_refusal
tip CHAOS_CAPTAIN_LEADS
wait 60
tip RESULT_CHAOS_CAPTAIN_RESTS
press AutoFireButtonFrame/Auto_btn
wait 8
shown FightTimeFrame/time
fought
wait 1
player Rowan
press AutoFireButtonFrame/Auto_btn
wait 1.5
player Anna
tip RESULT_CHAOS_CAPTAIN_LEADS
# as soon as Anna has rested from her battle, she has the next one, too
wait 3
shown FightTimeFrame/time
fought
wait 0.5
text AutoFireButtonFrame/Auto_btn HUNDUNSHIJIE33
# and whoever does not want to follow him finds the way out of his team
press AutoFireButtonFrame/Leave_btn_copy
tip HUNDUNSHIJIE67
wait 0.5
press TeamMemberFrame/leave_btn
wait 1.2
press TeamMemberFrame/return
wait 0.5
press AutoFireButtonFrame/Auto_btn
text AutoFireButtonFrame/Auto_btn HUNDUNSHIJIE32
