# What the hero says comes back to everybody in the channel, and somebody answers.
game
press MiniChatFrame/chat_btn
wait 0.5
type ChatInChannelFrame/input_edit "Hello, all! #2"
press ChatInChannelFrame/btn_send
sent C2G_CHANNEL_SEND {"channel": 1, "data": "Hello, all! #2"}
wait 0.3
shown "ChatInChannelFrame/Hello, all! "
text ChatInChannelFrame/input_edit ""
wait 4
shown ChatInChannelFrame/row2/head
