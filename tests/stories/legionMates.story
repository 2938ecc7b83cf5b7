# Whichever legion the hero is in, its members are there: they talk, take up his challenge, and can be named.
hero faction 12
game
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel9
wait 0.5
shown ChatInChannelFrame/row2
press ChatInChannelFrame/channel3
wait 0.5
type ChatInChannelFrame/input_edit "Hello!"
press ChatInChannelFrame/btn_send
wait 4
shown ChatInChannelFrame/row6
press ChatInChannelFrame/legion_pk
wait 5
shown LegionPKChatFrame/ready_btn
back
wait 1
press ChatInChannelFrame/return
wait 0.5
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/elite
wait 0.5
press LegionBestNumberFrame/add5
wait 1
shown LegionChooseMemberFrame/row2
