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
write "Hi"
press ChatInChannelFrame/btn_send
wait 0.5
# a short word before makes it no narrower
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": $hero, "name": "Rowan", "data": "Hello, up there!"}}
back
wait 0.5
place speech/ChatBubbleFrame 220 15
