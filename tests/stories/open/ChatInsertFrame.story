game
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900002, "name": "Bryony", "data": "Who comes with me to the old oaks?"}}
press MiniChatFrame/chat_btn
wait 0.5
hold ChatInChannelFrame/biaoQing
wait 0.3
