game
open FriendsFrame
wait 0.5
press FriendsFrame/haoyou_windowcheckBox2
wait 0.3
press "FriendsFrame/Group: Early risers"
wait 0.5
press FriendChatGroupFrame/btn_chatgroup_list
wait 0.5
press FriendChatGroupListFrame/Rowan
wait 0.5
press PlayerAllInfoFrame/homepage
wait 0.5
press "HomePage/Stamina potion"
wait 1
