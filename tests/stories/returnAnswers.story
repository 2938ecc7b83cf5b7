# Return says yes to a question, but not before he can have read it, and not in the midst of his line.
hero level 44
game
back
question LEAVE_GAME
wait 0.4
enter
tip TAPPED_IN_HASTE
# who hammers on it has not read it either
wait 0.4
enter
wait 0.4
enter
question LEAVE_GAME
press ConfirmFrame/cancel

press MiniChatFrame/chat_btn
wait 0.5
tap 200 720
write "Who is"
ask FIGHT_TUICHUZHANDOU
wait 1
enter
shown ConfirmFrame
press ConfirmFrame/cancel
write " there?"
enter
sent C2G_CHANNEL_SEND {"channel": 1, "data": "Who is there?"}
# nor while he begins the next one
ask FIGHT_TUICHUZHANDOU
wait 1
write "Hello!"
enter
shown ConfirmFrame
press ConfirmFrame/cancel
back
back
wait 1
back
question LEAVE_GAME
wait 1
enter
left
