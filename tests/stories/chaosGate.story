# The gatekeeper stands among enemies: who taps him is asked before his paid hour is lost. When a captain has gone, his
# friends hear that they can fight on by themselves.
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
tap 440 620
wait 0.3
question CHAOS_LEAVE
press ConfirmFrame/cancel
wait 1
shown BrokenHistroyLayer/time
tap 440 620
wait 0.3
press ConfirmFrame/ok
wait 2
hidden BrokenHistroyLayer
player Anna
tip RESULT_CHAOS_CAPTAIN_GONE
press AutoFireButtonFrame/Auto_btn
wait 8
shown FightTimeFrame/time
