# Whoever joins another team while he chooses whom to invite has nobody to choose any more.
hero level 12
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/team
wait 0.6
press TeamMemberFrame/invite2
wait 0.6
shown ChooseMemberFrame
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
wait 0.4
press ConfirmFrame/ok
wait 0.6
hidden ChooseMemberFrame
text TeamMemberFrame/hint CHAOS_CAPTAIN_LEADS
press TeamMemberFrame/leave_btn
wait 0.6

# A list for a team of his own follows it. Its captain hears where he can go at his level, and of nothing else.
press TeamMemberFrame/invite2
wait 0.6
press ChooseMemberFrame/Edda/choose_btn
wait 1
text TeamMemberFrame/hint TEAM_WHERE_TO "Brave trials"
