# What the server refuses can be sent again as it was typed.
hero level 44
game
server G2C_TEAM {"members": [{"id": 900001, "name": "Alder"}]}
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel4
write "Are you ready? #2"
press ChatInChannelFrame/btn_send
sent C2G_CHANNEL_SEND {"channel": 4}
wait 0.3
tip RESULT_CHAT_ALONE
text ChatInChannelFrame/input_edit "Are you ready? ##2"
press ChatInChannelFrame/channel1
wait 6
press ChatInChannelFrame/btn_send
wait 0.3
shown "ChatInChannelFrame/Are you ready? "
text ChatInChannelFrame/input_edit ""
# what was heard does not come back, though he has closed the chat at once
wait 6
slow 1
write "Good night"
press ChatInChannelFrame/btn_send
press ChatInChannelFrame/return
wait 3
press MiniChatFrame/chat_btn
wait 3
text ChatInChannelFrame/input_edit ""
