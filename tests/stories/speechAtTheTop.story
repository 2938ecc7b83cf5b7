# What somebody says near the upper edge leaves in sight what the hero owns.
game
tap 320 250
wait 3
tap 320 250
wait 3
tap 320 250
wait 3
tap 320 250
wait 3
press MiniChatFrame/chat_btn
wait 0.5
write "Hello!"
press ChatInChannelFrame/btn_send
wait 0.5
back
wait 0.5
place speech/ChatBubbleFrame 220 56
