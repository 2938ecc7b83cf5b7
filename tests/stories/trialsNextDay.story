# The brave trials have new runs each day.
keeps braveTrials {"day": 19675, "left": 0}
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/braveTrials
wait 0.5
text BraveTrialsBeforeFrame/count BRAVETRIALS_TXT11 0
time 86400
wait 2
text BraveTrialsBeforeFrame/count BRAVETRIALS_TXT11 3
