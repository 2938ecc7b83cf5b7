# Two players meet in the world of chaos and make a team there: from then on its captain leads, until he goes.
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
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 1
player Anna
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 1
press AutoFireButtonFrame/Auto_btn
wait 7
player Rowan
press PlayerListFrame/btn
wait 0.5
press PlayerListFrame/Anna
wait 0.8
press PlayerMenuFrame/card
wait 0.8
press PlayerAllInfoFrame/team_btn
player Anna
fought
wait 1
question TEAM_INVITED "Rowan"
press ConfirmFrame/ok
wait 1.2
text AutoFireButtonFrame/Auto_btn HUNDUNSHIJIE33
press AutoFireButtonFrame/Auto_btn_refusal
tip CHAOS_CAPTAIN_LEADS
player Rowan
press TeamMemberFrame/return
wait 0.5
press LeaveButtonFrame/return_btn
wait 8
shown BrokenHistroyFrame
player Anna
press AutoFireButtonFrame/Auto_btn
wait 8
shown FightTimeFrame/time
# Rowan comes back while Anna fights on, and need not wait for her.
player Rowan
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press TeamMemberFrame/start_btn
wait 1
press BrokenHistroyActivityListFrame/row1/enter
wait 2
shown BrokenHistroyLayer/time
player Anna
hidden ConfirmFrame
