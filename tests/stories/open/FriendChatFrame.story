game
open FriendsFrame
wait 0.6
press FriendsFrame/Alder
wait 1
