game
open FriendsFrame
press FriendsFrame/haoyou_windowcheckBox1
wait 0.6
hold FriendsFrame/Alder
wait 1
