# A challenge that somebody else has taken up looks so, and says it.
hero faction 12
game
player Anna
hero faction 12
game
player Ben
hero faction 12
game
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
player Rowan
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
player Anna
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
press ChatInChannelFrame/legion_pk
wait 0.5
player Ben
ready ChatInChannelFrame/Anna/legion_chat_btn
player Rowan
press ChatInChannelFrame/Anna/legion_chat_btn
wait 1.5
shown LegionPKChatFrame
player Ben
grey ChatInChannelFrame/Anna/legion_chat_btn
press ChatInChannelFrame/Anna/legion_chat_btn
tip RESULT_DUEL_GONE
