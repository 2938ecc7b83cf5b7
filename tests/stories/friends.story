# A friend is found, asked and written to; he answers, and what he writes while nobody looks is counted.
game
open FriendsFrame
wait 0.6
text "FriendsFrame/Alder/weidu" "2"
# his head belongs to the row that opens the talk
tap 80 280
wait 0.5
type FriendChatFrame/input_edit "How do I beat the bear?"
press FriendChatFrame/btn_send
sent C2G_CHANNEL_SEND {"channel": 11, "name": 900001}
wait 0.5
shown "FriendChatFrame/How do I beat the bear?"
type FriendChatFrame/input_edit "Meant for Alder alone"
press FriendChatFrame/return
wait 0.5
hidden FriendsFrame/Alder/weidu
# somebody is found by his name, and agrees after a moment
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
type FriendsFrame/input_edit "Rowan"
press FriendsFrame/searchBtn
sent nothing
tip SEARCH_BUNENGZHAOZIJI
type FriendsFrame/input_edit "bryony"
enter
wait 0.3
question FRIEND_FOUND "Bryony" 44
press ConfirmFrame/ok
tip RESULT_FRIEND_ASKED "Bryony"
wait 5
shown "FriendsFrame/Bryony"
press "FriendsFrame/Bryony/chat_btn"
wait 0.5
text FriendChatFrame/input_edit ""
type FriendChatFrame/input_edit "Hello!"
press FriendChatFrame/btn_send
wait 0.2
press FriendChatFrame/return
wait 5
press FriendsFrame/haoyou_windowcheckBox1
wait 0.3
text "FriendsFrame/Bryony/weidu" "1"
# a talk is deleted, a request answered
hold FriendsFrame/Bryony
text DeleteFriendFrame/name "Bryony"
press DeleteFriendFrame/delete_btn
wait 0.3
hidden "FriendsFrame/Bryony"
press FriendsFrame/haoyou_windowcheckBox4
wait 0.3
press "FriendsFrame/Merrick/agree"
sent C2G_APPLY_FRIEND_ADD_AGREE {"isAgree": 1}
wait 0.3
tip RESULT_FRIEND_ADDED "Merrick"
press "FriendsFrame/Vesna/refuse"
wait 0.3
hidden "FriendsFrame/Merrick"
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
text FriendsFrame/friendCount FRIEND_COUNT "14/20" 12
hold "FriendsFrame/Zora"
text DeleteFriendFrame/name "Zora"
text DeleteFriendFrame/loss DELETE_FRIEND_LOSS 262
press DeleteFriendFrame/delete_btn
wait 0.3
hidden "FriendsFrame/Zora"
# the mascot stands in for an empty list, and for no other
server G2C_FRIENDS {"friends": []}
wait 1.2
text FriendsFrame/empty/dialogue FRAME_EMPTY_TIPS2
server G2C_FRIENDS {"friends": [{"roleId": 900001, "roleName": "Alder"}]}
hidden FriendsFrame/empty
shown FriendsFrame/Alder
# who is blocked is heard no more until he is taken off the list
server G2C_BLACK_LIST {"players": [{"roleId": 900001, "roleName": "Alder"}]}
press FriendsFrame/haoyou_windowcheckBox5
wait 0.3
press "FriendsFrame/remove_btn"
sent C2G_FRIEND_BLACK {"black": false}
wait 0.5
text FriendsFrame/record_blackList/none BLACK_LIST_NONE
hidden FriendsFrame/empty
# an impatient search asks once
slow 0.3
press FriendsFrame/haoyou_windowcheckBox3
type FriendsFrame/input_edit "Ansel"
press FriendsFrame/searchBtn
press FriendsFrame/searchBtn
wait 1
press ConfirmFrame/cancel
wait 0.3
hidden ConfirmFrame

# Whoever asks for his friendship is heard at once, and the dot waits for an answer.
neighbour Maple C2G_FRIEND_ADD {"friendId": $hero}
wait 0.5
tip FRIEND_ASKS "Maple"

# Whoever has been asked is suggested no more.
press FriendsFrame/haoyou_windowcheckBox4
wait 0.5
press FriendsFrame/Corin/add
wait 0.3
hidden FriendsFrame/Corin

# Of a stranger a server may know no more than his number.
server G2C_FRIEND_APPLY_LIST {"strangers": [{"roleId": 6}]}
wait 0.5
tip FRIEND_ASKS "6"
server G2C_FRIEND_TALKS {"talks": [{"partner": {"roleId": 5, "level": 0}, "lines": [{"channel": 11, "data": "Hello!", "roleId": 5}]}]}
press FriendsFrame/haoyou_windowcheckBox1
wait 0.3
text FriendsFrame/record_huihua/row1/friend_name "5  "
image FriendsFrame/record_huihua/row1/touxiang "pet_18000"
press FriendsFrame/record_huihua/row1
wait 0.5
text FriendChatFrame/title "5"
text FriendChatFrame/row1/name "5"
