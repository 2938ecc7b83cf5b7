# A team sets out only through a door that its captain has chosen, and the server tells him so.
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
ready BraveTrialsBeforeFrame/team_btn
press BraveTrialsBeforeFrame/team_btn
tip BRAVETRIALS_TXT38
sent C2G_DRAGON_QUEST_TEAM_SELECT {"index": 0}
tip RESULT_BRAVE_NO_DOOR
