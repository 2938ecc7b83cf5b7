# Whoever comes back from a map of its own goes the whole way back: to the door, the calendar and the menu.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press "OrdinaryActivityFrame/The great dragon/go_btn"
wait 1
press ActivityFrame/Enter_btn
wait 2
hidden SecondMenuFrame
press FinalBossLeaveButtonFrame/leave_btn
press ConfirmFrame/ok
wait 2
shown ActivityFrame/Enter_btn
back
wait 1
shown OrdinaryActivityFrame
back
wait 1
shown SecondMenuFrame

# What only hung over a window does not come back with it.
game
press MiniChatFrame/chat_btn
wait 0.6
press ChatInChannelFrame/biaoQing
wait 0.6
shown ChatInsertFaceFrame
server G2C_LIGHT_TEMPLE {"inside": true}
wait 1
hidden ChatInChannelFrame
server G2C_LIGHT_TEMPLE {"inside": false}
wait 1
shown ChatInChannelFrame
hidden ChatInsertFaceFrame
