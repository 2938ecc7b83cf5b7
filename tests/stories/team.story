# Friends make a team of three; somebody who leads one takes the hero in.
game
wait 0.5
press SecondMenuButton/more_btn
press SecondMenuFrame/team
hidden TeamMemberFrame/leave_btn
press TeamMemberFrame/place2_invite
wait 0.5
press ChooseMemberFrame/Alder/choose_btn
wait 0.5
tip RESULT_TEAM_JOINED "Alder"
press TeamMemberFrame/place3_invite
wait 0.5
press ChooseMemberFrame/Alder/choose_btn
wait 0.5
tip RESULT_TEAM_TAKEN "Alder"
press TeamMemberFrame/place3_invite
wait 0.5
press ChooseMemberFrame/Edda/choose_btn
wait 0.5
text TeamMemberFrame/place1_name "Rowan"
text TeamMemberFrame/place3_name "Edda"
press TeamMemberFrame/leave_btn
wait 0.2
# in Falk's team he alone asks others in
press TeamMemberFrame/place2_invite
wait 0.5
press ChooseMemberFrame/Falk/choose_btn
wait 0.5
text TeamMemberFrame/place1_name "Falk"
text TeamMemberFrame/place2_name "Rowan"
hidden TeamMemberFrame/place3_invite
# a team's lineup stays as it is
press TeamMemberFrame/return
press SecondMenuButton/more_btn
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
tip COMBINED_TIPS18
