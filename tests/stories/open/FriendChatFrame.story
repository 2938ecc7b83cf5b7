game
open FriendsFrame
press FriendsFrame/haoyou_windowcheckBox1
wait 0.6
press FriendsFrame/Alder
wait 1
