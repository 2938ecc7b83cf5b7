game
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900002, "name": "Bryony", "data": "one"}}
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/row1/head
wait 0.6
press PlayerAllInfoFrame/formation
wait 0.5
