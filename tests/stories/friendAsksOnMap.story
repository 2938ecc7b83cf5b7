# Whoever asks for the player's friendship, or invites him to a group, has a letter on the map until he looks.
game
wait 1
server G2C_FRIEND_TALKS {"talks": []}
neighbour Maple C2G_FRIEND_ADD {"friendId": $hero}
wait 3
text iconFrame1 HAOYOU
press iconFrame1
wait 1
shown FriendsFrame/Maple/agree
press FriendsFrame/return
wait 1
hidden iconFrame1
# whoever has asked may give up
neighbour Hazel C2G_FRIEND_ADD {"friendId": $hero}
wait 3
text iconFrame1 HAOYOU
server G2C_FRIEND_APPLY_LIST {"strangers": []}
wait 0.5
hidden iconFrame1
server G2C_CHAT_GROUP_LIST {"invitations": [{"id": 9, "name": "Night owls", "members": [{"roleId": 900001, "roleName": "Alder"}]}]}
wait 0.5
text iconFrame1 HAOYOU

# The first letter of the evening waits until he is home: in a war it would lie on his pets.
keeps mail {"isWelcomed": true}
game
server G2C_FRIEND_TALKS {"talks": []}
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/alliances
time 170400
wait 2
press UnionWarActivityInfoFrame/enter
wait 1
press UnionWarActivityFrame/enter
wait 0.6
press EmbattleFrame/sure_btn
wait 2
neighbour Juniper C2G_FRIEND_ADD {"friendId": $hero}
wait 0.3
hidden iconFrame1
press UnionWarMainFrame/leave_btn
press ConfirmFrame/ok
wait 1
press UnionWarActivityFrame/return
wait 0.6
press UnionWarActivityInfoFrame/return
wait 0.6
press LegionFrame/return
wait 1
text iconFrame1 HAOYOU
