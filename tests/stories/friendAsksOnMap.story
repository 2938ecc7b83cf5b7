# Whoever asks for the player's friendship has a letter on the map until the player looks, also when the tip was missed.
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
