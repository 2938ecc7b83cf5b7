# The town of a newcomer is quiet. Whoever sits in the chat has company there, and a quiet town again when he leaves.
newcomer
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
press LoginRoleListFrame/enter
wait 10
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/return
wait 250
hidden ChatTraceFrame/chatBg
press MiniChatFrame/chat_btn
wait 0.5
hidden ChatInChannelFrame/row1
wait 200
shown ChatInChannelFrame/row1
