# News of the dragon in the chat lead to its door, out of the quiz as well, and back into it.
game
time 76600
wait 1
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/richang
wait 0.5
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/The quiz/go_btn"
wait 0.5
press ActivityFrame/Enter_btn
wait 0.5
press AnswerQuestionFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel2
server G2C_CHANNEL_MSG {"packet": {"channel": 2, "data": "\u00031;1;It wakes!\u0003"}}
wait 0.1
press "ChatInChannelFrame/It wakes!/rd"
wait 0.5
hidden ChatInChannelFrame
text ActivityFrame/title_label FINAL_DRAGON
press ActivityFrame/return
wait 0.5
shown AnswerQuestionFrame
