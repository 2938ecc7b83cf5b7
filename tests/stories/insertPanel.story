# Holding the button of the emotes keeps all that can stand in a line at hand.
hero level 44
game
press MiniChatFrame/chat_btn
wait 0.5
type ChatInChannelFrame/input_edit "Before"
press ChatInChannelFrame/btn_send
wait 0.3
hold ChatInChannelFrame/biaoQing
wait 0.3
press ChatInsertFrame/biaoqing_animbox_2
press ChatInsertFrame/opt_lishi
wait 0.2
press ChatInsertFrame/miniFrame_lishi/row1/btn
press ChatInsertFrame/opt_wupin
wait 0.2
tap 43 373
wait 0.3
press ItemHintFrame/action1
wait 0.2
# two taps put it in at once, and a pet too
tap 43 373
tap 43 373
wait 0.5
hidden ItemHintFrame
press ChatInsertFrame/opt_chongwu
wait 0.2
twice ChatInsertFrame/miniFrame_chongwu/row1/head
wait 0.2
back
hidden ChatInsertFrame
wait 0.2
shown ChatInChannelFrame/btn_send
# what he has told a friend can be told again
press ChatInChannelFrame/return
wait 0.5
open FriendsFrame
wait 0.6
press FriendsFrame/Alder
wait 0.5
type FriendChatFrame/input_edit "How do I beat the bear?"
press FriendChatFrame/btn_send
hold FriendChatFrame/biaoQing
wait 0.3
press ChatInsertFrame/opt_lishi
wait 0.2
press ChatInsertFrame/miniFrame_lishi/row1/btn
back
text FriendChatFrame/input_edit "How do I beat the bear?"
