game
open FriendsFrame
wait 0.6
hold FriendsFrame/Alder
wait 1
