# On Sunday evening the palace of riddles opens: all begin together, doors lead somewhere, and some floors give prizes.
game
time 427500
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/richang
wait 0.5
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/Palace of riddles/go_btn"
wait 0.5
text ActivityFrame/record_name PUZZLE_PALACE_CONTENT2
grey ActivityFrame/Enter_btn
press ActivityFrame/Enter_btn
wait 0.3
tip RESULT_PALACE_SHUT
time 100
wait 2
text ActivityFrame/time FINAL_BOSS_TIPS10
press ActivityFrame/Enter_btn
wait 0.5
hidden ActivityFrame
hidden MainMenuFrame
hidden TaskTraceFrame
text PuzzlePalaceMainFrame/title PUZZLE_PALACE_CONTENT7 1
shown PuzzlePalaceMainFrame/shade
time 60
wait 2
hidden PuzzlePalaceMainFrame/shade
# from the lowest floor nobody falls
grey PuzzlePalaceMainFrame/skill1
press PuzzlePalaceMainFrame/skill1
sent C2G_PUZZLE_PALACE_SKILL {"index": 0}
tip RESULT_INSTANCE_NO_NEED
press PuzzlePalaceMainFrame/door1
wait 2
sent C2G_PUZZLE_PALACE_DOOR {"door": 0}
# the phone's key back leads out, and when the gates are shut whoever was inside may return
back
wait 0.5
hidden PuzzlePalaceMainFrame
shown ActivityFrame
time 1200
wait 1
text ActivityFrame/time "Opens in 06d 23:38:50"
hidden ActivityFrame/Enter_anmiation
ready ActivityFrame/Enter_btn
press ActivityFrame/Enter_btn
wait 0.5
shown PuzzlePalaceMainFrame
