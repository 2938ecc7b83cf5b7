# Among the friends whom he can invite stands who is in his team already.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/team
wait 0.6
press TeamMemberFrame/invite2
wait 0.6
press ChooseMemberFrame/Edda/choose_btn
wait 1
press TeamMemberFrame/invite3
wait 0.6
text ChooseMemberFrame/Edda/choose_btn TEAM_IS_MATE
press ChooseMemberFrame/Edda/choose_btn
tip RESULT_TEAM_MATE "Edda"

# and who leaves it can be invited again, though the list is open already
wait 0.6
press TeamMemberFrame/invite3
wait 0.6
grey ChooseMemberFrame/Edda/choose_btn
server G2C_TEAM {"members": [{"id": $hero, "name": "Rowan"}]}
ready ChooseMemberFrame/Edda/choose_btn

# whoever is offline cannot come, as the server says
swipe 300 700 300 100
wait 1
ready ChooseMemberFrame/Petra/choose_btn
press ChooseMemberFrame/Petra/choose_btn
tip RESULT_TEAM_OFFLINE "Petra"
