# What others say shows along the head of the map, and goes after three minutes of silence.
game
hidden ChatTraceFrame/chatBg
server G2C_CHANNEL_MSG {"packet": {"channel": 2, "data": "The market opens."}}
hidden ChatTraceFrame/chatBg
# Whoever touches what stands above the bar can read it, whatever its channel.
shown MiniChatFrame/last
press MiniChatFrame/chat
wait 0.5
shown "ChatInChannelFrame/The market opens."
press ChatInChannelFrame/return
wait 0.5
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900001, "name": "Alder", "data": "one"}}
text ChatTraceFrame/chatRd " [World] Alder: one"
hidden MiniChatFrame/last
hidden ChatTraceFrame/kuafuBg

# The newest word of all servers stands above the channels. A link in it opens.
server G2C_CHANNEL_MSG {"packet": {"channel": 10, "serverID": 1, "roleId": 900006, "name": "Falk", "data": "\u00032;900006;7;A very long sword of iron\u0003"}}
shown ChatTraceFrame/kuafuBg
shown ChatTraceFrame/chatBg
tap 300 84
sent C2G_CHANNEL_PET_ITEM {"playerId": 900006, "rage": 2, "uId": 7}

# It makes room for a notice.
place ChatTraceFrame 0 64
notice "The dragon wakes."
place ChatTraceFrame 0 127
wait 35
place ChatTraceFrame 0 64

# A window with a strip of its own has room for a short word from the first moment.
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900001, "name": "Alder", "data": "one"}}
open GlobalWarfareFrame
text GlobalWarfareFrame/last "Alder: one"
hidden GlobalWarfareFrame/more
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900001, "name": "Alder", "data": "#12 Our server has the best cooks. Come and see, and bring all your friends!"}}
place GlobalWarfareFrame/last 114 75
press GlobalWarfareFrame/return

# Nobody speaks while the connection is gone.
server gone
wait 181
hidden ChatTraceFrame/kuafuBg
hidden ChatTraceFrame/chatBg

# what the system has said beside the button can be read, and goes
game
server G2C_CHANNEL_MSG {"packet": {"channel": 6, "data": "The gate is open."}}
wait 0.5
text MiniChatFrame/chat/last "The gate is open."
wait 31
hidden MiniChatFrame/chat/last
