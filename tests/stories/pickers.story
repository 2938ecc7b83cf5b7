# A line of chat with an emote, a pet and an item in it.
game
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/biaoQing
wait 0.4
place ChatInsertFaceFrame/face_10 82 446
press ChatInsertFaceFrame/face_12
hidden ChatInsertFaceFrame
text ChatInChannelFrame/input_edit "##12"

# A touch beside the emotes puts them away, and chooses none.
press ChatInChannelFrame/biaoQing
wait 0.4
tap 320 200
hidden ChatInsertFaceFrame
text ChatInChannelFrame/input_edit "##12"
press ChatInChannelFrame/btn_send
sent C2G_CHANNEL_SEND {"data": "#12"}

press ChatInChannelFrame/btn_display
wait 1
press ItemSelectFrame/menu2
wait 1.5
text ItemSelectFrame/Equip_wnd/row1/shuliang "324"
text ItemSelectFrame/Equip_wnd/row2/shuliang "205"
press ItemSelectFrame/menu1
wait 1
press "ItemSelectFrame/Oak Stag"
hidden ItemSelectFrame
shown ChatInChannelFrame
