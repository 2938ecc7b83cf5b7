# A letter that has come shows on the map, until the player has looked into his mailbox.
game
wait 0.5
press iconFrame1
wait 0.6
shown "FriendsFrame/Welcome!"
press FriendsFrame/return
wait 0.6
hidden iconFrame1
