# Whoever asks for the player's friendship, or invites him to a group, has a letter on the map until he looks.
game
wait 1
neighbour Maple C2G_FRIEND_ADD {"friendId": $hero}
wait 3
text iconFrame2 HAOYOU
press iconFrame2
wait 1
shown FriendsFrame/haoyou_windowcheckBox4/btnTips
press FriendsFrame/return
wait 1
hidden iconFrame2
server G2C_CHAT_GROUP_LIST {"invitations": [{"id": 9, "name": "Night owls", "members": [{"roleId": 900001, "roleName": "Alder"}]}]}
wait 0.5
text iconFrame2 HAOYOU
