# Friends make a team of three behind the hero. In somebody else's he is a member.
game
wait 0.5
press SecondMenuButton/more_btn
press SecondMenuFrame/team
hidden TeamMemberFrame/leave_btn
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Alder/choose_btn
wait 0.5
tip RESULT_TEAM_JOINED "Alder"
press TeamMemberFrame/invite3
wait 0.5
press ChooseMemberFrame/Alder/choose_btn
wait 0.5
tip RESULT_TEAM_MATE "Alder"
press TeamMemberFrame/invite3
wait 0.5
# a battle that comes between leaves both windows as they were
fight 1001
fought
wait 1.5
press ChooseMemberFrame/Edda/choose_btn
wait 0.5
text TeamMemberFrame/name1 "Rowan"
text TeamMemberFrame/name3 "Edda"
press TeamMemberFrame/leave_btn
wait 0.2
press TeamMemberFrame/return
# those who wait for others at the tower take him in, and their captain alone invites
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/row1/join
wait 0.5
press SkyTowerFrame/team
wait 0.3
text TeamMemberFrame/name2 "Rowan"
hidden TeamMemberFrame/invite3
hidden TeamMemberFrame/remove1
# a team's lineup stays as it is
press TeamMemberFrame/return
press SkyTowerFrame/return
press ConfirmFrame/ok
wait 0.5
press SecondMenuButton/more_btn
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
tip COMBINED_TIPS18
