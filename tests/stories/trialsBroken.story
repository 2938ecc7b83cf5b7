# A run that the lost connection broke off goes on behind its own door, and says so.
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/braveTrials
wait 0.5
# a team needs a door, too
press BraveTrialsBeforeFrame/team_btn
wait 0.3
tip RESULT_BRAVE_NO_TEAM
press BraveTrialsBeforeFrame/check1
press BraveTrialsBeforeFrame/alone_btn
wait 0.5
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.3
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/braveTrials
wait 0.5
press BraveTrialsBeforeFrame/check2
press BraveTrialsBeforeFrame/alone_btn
wait 0.5
tip RESULT_BRAVE_GOES_ON 1
shown BraveTrialsMainFrame
