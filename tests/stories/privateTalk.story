# What can be said to one player: words up to a length, a pet to look at, and a voice.
says 2
game
open FriendsFrame
wait 0.6
press FriendsFrame/Greta
wait 0.5
type FriendChatFrame/input_edit "   "
press FriendChatFrame/btn_send
tip CHAT_ERROR_NEIRONGBUNENGWEIKONG
type FriendChatFrame/input_edit "1234567890123456789012345678901234567890123456789012345678901234567890123456789012345678901"
press FriendChatFrame/btn_send
tip CHAT_ERROR_TOO_LONG
sent nothing
type FriendChatFrame/input_edit "123456789012345678901234567890123456789012345678901234567890123456789012345678901234567890"
press FriendChatFrame/btn_send
sent C2G_CHANNEL_SEND {"channel": 11, "name": 900007}
# a second line may follow at once, with an emote behind it
type FriendChatFrame/input_edit "And"
press FriendChatFrame/biaoQing
place ChatInsertFaceFrame 60 650
press ChatInsertFaceFrame/face_12
text FriendChatFrame/input_edit "And##12"
press FriendChatFrame/btn_send
sent C2G_CHANNEL_SEND {"data": "And#12"}
text FriendChatFrame/input_edit ""
press FriendChatFrame/btn_display
wait 1
press "ItemSelectFrame/Oak Stag"
press FriendChatFrame/btn_send
wait 0.3
press FriendChatFrame/row4/rd
sent C2G_CHANNEL_PET_ITEM {"rage": 1}
back
# the friend has answered; a voice is sent unless the finger slides up
wait 5
press FriendChatFrame/input_change_btn
keep FriendChatFrame/voice_input_btn
wait 1
slide -150
lift
sent nothing
keep FriendChatFrame/voice_input_btn
wait 2
lift
sent C2G_CHANNEL_VOICE {"channel": 11, "name": "Greta"}
press FriendChatFrame/input_change_btn
# whom he has blocked he neither writes to nor asks, wherever he tries, until he is no longer blocked
press FriendChatFrame/row5/head
wait 0.6
press PlayerAllInfoFrame/black_btn
wait 0.2
press PlayerAllInfoFrame/addFriend_btn
tip RESULT_BLOCKED "Greta"
press PlayerAllInfoFrame/return
wait 0.5
type FriendChatFrame/input_edit "Hello?"
slow 0.5
press FriendChatFrame/btn_send
shown "FriendChatFrame/Hello?"
wait 1.2
slow 0
tip RESULT_BLOCKED "Greta"
hidden "FriendChatFrame/Hello?"
text FriendChatFrame/input_edit "Hello?"
press FriendChatFrame/return
wait 0.5
press FriendsFrame/haoyou_windowcheckBox3
wait 0.2
type FriendsFrame/input_edit "Greta"
press FriendsFrame/searchBtn
tip RESULT_BLOCKED "Greta"
press FriendsFrame/haoyou_windowcheckBox5
wait 0.2
press FriendsFrame/remove_btn
press FriendsFrame/haoyou_windowcheckBox3
press FriendsFrame/searchBtn
question FRIEND_FOUND "Greta" 59
