# Whoever is too young for all doors of the trials can still ask for his team, whose captain may have chosen one.
hero level 3
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/braveTrials
wait 0.5
press BraveTrialsBeforeFrame/alone_btn
tip BRAVETRIALS_TXT17
sent nothing
press BraveTrialsBeforeFrame/team_btn
tip BRAVETRIALS_TXT38
sent C2G_DRAGON_QUEST_TEAM_SELECT {"index": 0}
