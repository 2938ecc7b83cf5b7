game
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
press ChatInChannelFrame/legion_pk
wait 9
