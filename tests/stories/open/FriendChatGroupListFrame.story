game
open FriendsFrame
wait 0.6
press FriendsFrame/haoyou_windowcheckBox2
wait 0.4
press "FriendsFrame/Group: Early risers"
wait 1
press FriendChatGroupFrame/btn_chatgroup_list
wait 1
