# Whoever is too young for all doors of the trials is not sent for a team that he cannot have either.
hero level 3
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/braveTrials
wait 0.5
grey BraveTrialsBeforeFrame/team_btn
press BraveTrialsBeforeFrame/team_btn
tip RESULT_BRAVE_LEVEL
sent nothing
