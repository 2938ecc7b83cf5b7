# A hero donates to his legion, leaves it and joins another one.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
text LegionFrame/funds "16k/320k"
press LegionFrame/donate
press ConfirmFrame/ok
wait 0.2
text LegionFrame/donations LEGION_DONATIONS 4
press LegionFrame/leave
press ConfirmFrame/ok
wait 0.5
# the legion's allies do not talk any more with the hero who has left it
back
wait 0.5
back
wait 0.5
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel9
tip NO_UNION_TIPS
press ChatInChannelFrame/return
wait 0.5
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press "LegionFrame/Salt and Thunder/join"
wait 0.5
text LegionFrame/legion_name "Salt and Thunder"
