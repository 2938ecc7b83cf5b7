# Whoever lives here fights on beside a captain who has come back to the world of chaos, and whom somebody joins there.
game
developer
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Edda/choose_btn
wait 3
press TeamMemberFrame/start_btn
wait 0.5
press BrokenHistroyActivityListFrame/row2/enter
wait 1
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
shown BrokenHistroyLayer/time
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_APPLIED "Hazel"
press ConfirmFrame/ok
wait 2
open TeamMemberFrame
shown TeamMemberFrame/pets1
shown TeamMemberFrame/pets2
hidden TeamMemberFrame/hint
