# News that have scrolled by still lead on from the chat.
game
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel2
server G2C_CHANNEL_MSG {"packet": {"channel": 2, "data": "\u00031;21;Thieves!\u0003"}}
wait 0.1
press "ChatInChannelFrame/Thieves!/rd"
wait 0.8
hidden ChatInChannelFrame
shown RelicOpenWelfareFrame
