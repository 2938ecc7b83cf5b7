# Two players of one realm find each other by name, become friends, and talk.
neighbour Hazel C2G_FRIEND_INFO_REQUEST
game
open FriendsFrame
wait 0.6
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
type FriendsFrame/input_edit " Hazel "
press FriendsFrame/searchBtn
wait 0.3
question FRIEND_FOUND "Hazel" 1
press ConfirmFrame/ok
tip RESULT_FRIEND_ASKED "Hazel"
neighbour Hazel C2G_APPLY_FRIEND_ADD_AGREE {"friendId": $hero, "isAgree": 1}
tip RESULT_FRIEND_ADDED "Hazel"
wait 0.3
neighbour Hazel C2G_CHANNEL_SEND {"channel": 11, "name": $hero, "data": "Hello, neighbour!"}
press FriendsFrame/haoyou_windowcheckBox1
wait 0.3
text "FriendsFrame/Hazel/weidu" "1"
press FriendsFrame/Hazel
wait 0.5
shown "FriendChatFrame/Hello, neighbour!"
type FriendChatFrame/input_edit "Come and see my home page"
press FriendChatFrame/btn_send
neighbour Hazel C2G_CHANNEL_SEND {"channel": 11, "name": $hero, "data": "I am on my way"}
wait 0.3
shown "FriendChatFrame/I am on my way"
