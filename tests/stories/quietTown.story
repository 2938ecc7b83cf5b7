# The town of a newcomer is quiet at first. Whoever opens the chat has company, before the others say something.
newcomer
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
press LoginRoleListFrame/enter
wait 150
hidden ChatTraceFrame/chatBg
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/return
wait 130
shown ChatTraceFrame/chatBg
