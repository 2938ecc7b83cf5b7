# Another player of the legion takes the challenge up: both see each other's lineup, talk, and watch one battle.
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_FACTION_JOIN {"id": 1}
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
press ChatInChannelFrame/legion_pk
wait 5
hidden LegionPKChatFrame
neighbour Hazel C2G_CHANNEL_FIGHT_LINK_YES {"playerId": $hero}
wait 0.5
text LegionPKChatFrame/fight_list_bg_r/player_body_name "Hazel"
text LegionPKChatFrame/fight_list_bg_r/player_fight_force_value "2784"
neighbour Hazel C2G_CHANNEL_FIGHT_CHAT {"data": "At last!"}
wait 0.3
text LegionPKChatFrame/row1/text "At last!"
# what is refused can be sent again
type LegionPKChatFrame/input_edit "Ready?"
press LegionPKChatFrame/send_btn
text LegionPKChatFrame/row2/text "Ready?"
server G2C_CHANNEL_UNSAID {"line": {"data": "Ready?"}}
hidden LegionPKChatFrame/row2
text LegionPKChatFrame/input_edit "Ready?"
neighbour Hazel C2G_CHANNEL_FIGHT_READY
wait 0.3
shown LegionPKChatFrame/fight_list_bg_r/player_ready
press LegionPKChatFrame/ready_btn
wait 8
hidden LegionPKChatFrame
shown FightFrame
wait 120
text FightPkPrizeFrame/target_level "Lv1"
press FightPkPrizeFrame/return
wait 3
