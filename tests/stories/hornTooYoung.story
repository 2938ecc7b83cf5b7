# Whom the market does not serve yet is not asked whether he buys a horn, but told when he can speak to other servers. He
# looks for no team.
hero level 9
game
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel10
type ChatInChannelFrame/input_edit "Hello"
server G2C_ITEMS {"all": true}
grey ChatInChannelFrame/server_send
press ChatInChannelFrame/server_send
tip SEND_FAIL_NOT_ENOUGH_LV
hidden ConfirmFrame
press ChatInChannelFrame/channel1
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900002, "name": "Bryony", "body": 124, "data": "one"}}
press ChatInChannelFrame/head
wait 0.6
grey PlayerAllInfoFrame/team_btn
press PlayerAllInfoFrame/team_btn
tip TEAM_ERR_NO_LEVEL10
