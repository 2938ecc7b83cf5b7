game
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel9
wait 0.3
