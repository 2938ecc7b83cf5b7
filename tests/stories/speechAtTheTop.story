# What somebody says near the upper edge stands as far above him as elsewhere while the screen has room for it.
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
place speech/ChatBubbleFrame 220 15
