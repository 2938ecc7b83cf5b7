# A letter that has come shows on the map, until the player has read it, and taken what it carries.
game
wait 0.5
press iconFrame2
wait 0.6
shown FriendsFrame/youjian_page/row1
press FriendsFrame/return
wait 0.6
shown iconFrame2
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 1
press iconFrame2
wait 0.6
press FriendsFrame/getEmailBtn
wait 0.6
press FriendsFrame/return
wait 0.6
hidden iconFrame2
# So does a message, until it has been read, wherever that was.
server G2C_FRIEND_TALKS {"talks": []}
server G2C_FRIEND_MESSAGE {"partner": {"roleId": 900001, "roleName": "Alder"}, "line": {"channel": 11, "roleId": 900001, "name": "Alder", "data": "Hello!"}}
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900001, "name": "Alder", "body": 124, "data": "one"}}
wait 0.3
shown iconFrame1
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/head
wait 0.6
press PlayerAllInfoFrame/chat_btn
wait 0.5
shown "FriendChatFrame/Hello!"
hidden iconFrame1
# and whatever page he was looking at as it came
game
open FriendsFrame
press FriendsFrame/youjian
press FriendsFrame/getEmailBtn
wait 0.5
server G2C_FRIEND_MESSAGE {"partner": {"roleId": 900001, "roleName": "Alder"}, "line": {"channel": 11, "roleId": 900001, "name": "Alder", "data": "Still there?"}}
wait 0.5
press FriendsFrame/return
wait 0.6
shown iconFrame1
# and also if it came before he did
game
wait 0.5
text iconFrame1 HAOYOU
# though a friend's request comes first
neighbour Maple C2G_FRIEND_ADD {"friendId": $hero}
wait 0.5
press iconFrame1
wait 0.6
shown FriendsFrame/Maple/agree
press FriendsFrame/return
wait 0.6
press iconFrame1
wait 0.6
shown FriendsFrame/Greta
press FriendsFrame/return
wait 0.6
hidden iconFrame1
# What he has seen, and left unread, is no news when a server tells of it again.
server G2C_FRIEND_TALKS {"talks": [{"partner": {"roleId": 900007, "roleName": "Gretel"}, "unread": 1, "lines": [{"channel": 11, "roleId": 900007, "data": "Hello!"}]}]}
wait 0.5
hidden iconFrame1
