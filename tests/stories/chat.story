# What the hero says comes back to everybody in the channel, and somebody answers.
hero level 44
game
press MiniChatFrame/chat_btn
wait 0.5
write "Hello, all! #2"
press ChatInChannelFrame/btn_send
sent C2G_CHANNEL_SEND {"channel": 1, "data": "Hello, all! #2"}
wait 0.3
shown "ChatInChannelFrame/Hello, all! "
text speech/ChatBubbleFrame/displayer "Hello, all! "
text ChatInChannelFrame/input_edit ""
wait 4
shown ChatInChannelFrame/row2/head
press ChatInChannelFrame/row1/head
tip CHAT_SEARCH_SELF
# every refusal, and the words stay
press ChatInChannelFrame/btn_display
wait 0.3
press ItemSelectFrame/return
wait 0.3
type ChatInChannelFrame/input_edit "  "
press ChatInChannelFrame/btn_send
tip CHAT_ERROR_NEIRONGBUNENGWEIKONG
type ChatInChannelFrame/input_edit "Ninety-one letters are one too many for a line, and this one has been made just that long.."
press ChatInChannelFrame/btn_send
tip CHAT_ERROR_TOO_LONG
wait 3
type ChatInChannelFrame/input_edit "Again"
press ChatInChannelFrame/btn_send
sent C2G_CHANNEL_SEND {"data": "Again"}
type ChatInChannelFrame/input_edit "Too soon"
press ChatInChannelFrame/btn_send
tip CHANNEL_SEND_TOO_FAST
text ChatInChannelFrame/input_edit "Too soon"
wait 6
type ChatInChannelFrame/input_edit "Again"
press ChatInChannelFrame/btn_send
tip CHANNEL_SAME_CONTENT_TIPS
# another channel hears the same words; the team that is none does not
press ChatInChannelFrame/channel4
tip NOT_IN_ANY_TEAMS
press ChatInChannelFrame/channel3
press ChatInChannelFrame/btn_send
sent C2G_CHANNEL_SEND {"channel": 3, "data": "Again"}
# other servers hear who has a horn and is old enough
press ChatInChannelFrame/channel10
server G2C_ITEMS {"all": true}
type ChatInChannelFrame/input_edit "Hello out there"
ready ChatInChannelFrame/server_send
press ChatInChannelFrame/server_send
question IS_BUY_LABA
press ConfirmFrame/ok
wait 0.7
shown DealItemFrame
press DealItemFrame/return
wait 0.5
server G2C_ITEMS {"changed": [{"id": 77, "entry": 40245, "count": 2}]}
grey ChatInChannelFrame/server_send
press ChatInChannelFrame/server_send
tip SEND_FAIL_NOT_ENOUGH_LV
sent nothing
