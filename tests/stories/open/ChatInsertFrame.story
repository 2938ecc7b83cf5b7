game
press MiniChatFrame/chat_btn
wait 0.5
hold ChatInChannelFrame/biaoQing
wait 0.3
