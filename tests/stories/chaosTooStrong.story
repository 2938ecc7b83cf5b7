# A captain whose people are too strong for an area hears it before he goes there.
hero level 55
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/team
tip CHAOS_TEAM_LEVELS "35-50" "Rowan"
wait 0.5
press TeamFrame/create
wait 0.5
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Edda/choose_btn
wait 5
press TeamMemberFrame/start_btn
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
tip CHAOS_TEAM_LEVELS "35-50" "Rowan"
hidden BrokenHistroyLayer
