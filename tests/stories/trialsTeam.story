# Two friends come along through the first door: they walk on when the hero does, and strike the boss too.
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/braveTrials
wait 0.5
grey BraveTrialsBeforeFrame/team_btn
press BraveTrialsBeforeFrame/team_btn
sent C2G_DRAGON_QUEST_TEAM_SELECT {"index": 0}
wait 0.3
tip RESULT_BRAVE_NO_TEAM
press BraveTrialsBeforeFrame/check1
press BraveTrialsBeforeFrame/team_btn
sent C2G_DRAGON_QUEST_TEAM_SELECT {"index": 1}
wait 0.3
tip RESULT_BRAVE_NO_TEAM
press BraveTrialsBeforeFrame/return
press SecondMenuFrame/team
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Alder/choose_btn
wait 0.5
press TeamMemberFrame/invite3
wait 0.5
press ChooseMemberFrame/Edda/choose_btn
wait 0.5
press TeamMemberFrame/return
wait 0.5
press SecondMenuFrame/braveTrials
wait 0.5
ready BraveTrialsBeforeFrame/team_btn
press BraveTrialsBeforeFrame/team_btn
wait 0.5
text BraveTrialsMainFrame/row2/step BRAVETRIALS_TXT15 1
text BraveTrialsMainFrame/row3/step BRAVETRIALS_TXT15 1
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTPlrDialogueFrame/money_btn
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTShenDengDialogueFrame/sure_btn
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/The warm one"
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/A hole"
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTShenDengDialogueFrame/sure_btn
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTPlrDialogueFrame/money_btn
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/A hole"
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/The snail"
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTShenDengDialogueFrame/sure_btn
wait 0.5
press BraveTrialsMainFrame/go
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTShenDengDialogueFrame/sure_btn
wait 0.5
press BraveTrialsMainFrame/go
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/Whoever brings a bone for each"
wait 0.5
press BraveTrialsMainFrame/go
wait 0.5
press BraveTrialsMainFrame/go
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTPlrDialogueFrame/money_btn
wait 0.5
# his friends are there already, or nearly
press BraveTrialsMainFrame/go
wait 0.5
shown BraveTrialsMainFrame/row3/points
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
tip BRAVETRIALS_TXT37
hidden BraveTrialsMainFrame
