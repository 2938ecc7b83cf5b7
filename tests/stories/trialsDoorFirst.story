# A team sets out only through a door that its captain has chosen.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/team
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Alder/choose_btn
wait 0.5
press TeamMemberFrame/return
wait 0.5
press SecondMenuFrame/braveTrials
wait 0.5
grey BraveTrialsBeforeFrame/team_btn
press BraveTrialsBeforeFrame/check1
ready BraveTrialsBeforeFrame/team_btn
