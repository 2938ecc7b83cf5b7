# The hearts of a wedding do not fall on when a duel begins that the hero has offered before.
game
developer
neighbour Friend C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Friend C2G_FACTION_JOIN {"id": 1}
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
press ChatInChannelFrame/legion_pk
wait 1
server G2C_MARRY_WEDDING {"mate": "Zora"}
wait 1
shown LoadViewFrame
neighbour Friend C2G_CHANNEL_FIGHT_LINK_YES {"playerId": $hero}
wait 5
press LegionPKChatFrame/close_btn
wait 5
hidden LoadViewFrame
