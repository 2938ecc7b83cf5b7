# A challenge lapses when its caller begins another battle: the room for the duel would cover it.
game
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
press ChatInChannelFrame/legion_pk
press ChatInChannelFrame/return
wait 0.5
fight 1049
wait 10
hidden LegionPKChatFrame
fought
wait 0.5
tip RESULT_DUEL_LAPSED
hidden LegionPKChatFrame
# So it does when its caller has left the legion before anybody takes it up.
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
press ChatInChannelFrame/legion_pk
hero faction 0
wait 4
tip RESULT_DUEL_LAPSED
hidden LegionPKChatFrame
