# A captain takes a friend along to the world of chaos; each of them brings three pets to its fights.
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
# the team of a hero alone ends with the map
press TeamMemberFrame/return
wait 0.5
press BrokenHistroyFrame/return
wait 1
hidden BrokenHistroyFrame
hidden TeamMemberFrame
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
hidden TeamFrame
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Edda/choose_btn
wait 3
press TeamMemberFrame/start_btn
wait 0.5
press BrokenHistroyActivityListFrame/row2/enter
wait 1
shown BrokenHistroyLayer/time
press AutoFireButtonFrame/Leave_btn_copy
tip HUNDUNSHIJIE67
tap 380 500
wait 8
shown FightTimeFrame/time
wait 50
shown BrokenHistroyLayer/win1
