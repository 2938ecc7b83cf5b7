game
open FriendsFrame
wait 0.5
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/homepage
wait 1
