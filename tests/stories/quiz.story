# The calendar leads into the quiz: an answer for a question, doubled or followed, and prizes in the end.
game
time 76600
wait 1
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/richang
wait 0.5
press OrdinaryActivityFrame/checkBox2
sent C2G_ACTIVITY_TIME_INFO {"actIndexList": [10, 9, 7, 6, 11, 12, 13, 23, 8, 15, 16, 19, 22, 24, 26, 27, 28, 31, 32]}
wait 0.3
text "OrdinaryActivityFrame/The quiz/badge" ZHENGZAIJINXING
press "OrdinaryActivityFrame/The quiz/go_btn"
wait 0.5
press ActivityFrame/Enter_btn
wait 0.5
hidden ActivityFrame
hidden MainMenuFrame
grey AnswerQuestionFrame/chooseA
# who taps there too early does not walk to that place of the map
press AnswerQuestionFrame/answers
wait 6
# the letters on the ground answer as the buttons do
tap 512 470
sent C2G_WORLDQUESTION_ANSWER {"side": 1}
wait 0.3
tap 320 400
sent nothing
press AnswerQuestionFrame/doubleScoreIcon
tip DOUBLE_SCORE_TIPS
press AnswerQuestionFrame/followIcon
sent C2G_WORLDQUESTION_ANSWER {}
# the answer and its lock stay while a battle covers them
fight 1001
fought
wait 3
grey AnswerQuestionFrame/chooseA
grey AnswerQuestionFrame/chooseB
grey AnswerQuestionFrame/followIcon
wait 20
text AnswerQuestionFrame/score MY_SCORE 6
# no answer is no wrong one, which would bring a point
wait 30
text AnswerQuestionFrame/score MY_SCORE 6
back
press ConfirmFrame/ok
wait 0.3
hidden AnswerQuestionFrame
shown ActivityFrame
# whoever waits before its door hears of its end
time 480
wait 2
text ActivityFrame/time FINAL_BOSS_TIPS10
wait 70
text ActivityFrame/time "Open: Mon, Wed, Fri, 19:30 server time"
