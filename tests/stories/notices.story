# The realm tells who leads the arena, across the top and in a channel of its own; the link leads there.
game
wait 301
shown PublicNoticeFrame
wait 40
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel2
wait 0.3
text ChatInChannelFrame/row2/rd "Odette Thorn leads the arena and waits for a challenge."
tap 385 243
wait 0.5
shown ChampionFrame
