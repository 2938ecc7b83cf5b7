# Who is too weak for a door falls three times and gets up again. The fourth time the run is over.
hero level 50
game
wait 0.5
open BraveTrialsBeforeFrame
wait 0.5
press BraveTrialsBeforeFrame/check3
press BraveTrialsBeforeFrame/alone_btn
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/The owl"
wait 0.5
tip BRAVETRIALS_TXT24
press BraveTrialsMainFrame/go
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
# one pet alone has no chance
press EmbattleFrame/pet2
press EmbattleFrame/pet2
press EmbattleFrame/pet2
press EmbattleFrame/pet2
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
tip RESULT_BRAVE_REVIVED 2
text BraveTrialsMainFrame/row1/count BRAVETRIALS_TXT16 2
# they meet a second time
shown BTAnimFrame
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
text BraveTrialsMainFrame/row1/count BRAVETRIALS_TXT16 0
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
hidden BraveTrialsMainFrame
tip BRAVETRIALS_TXT37
tip RESULT_BRAVE_POINTS 0
text BraveTrialsBeforeFrame/count BRAVETRIALS_TXT11 2
