game
open FriendsFrame
wait 0.5
press FriendsFrame/HAOYOU
wait 0.3
press FriendsFrame/Zora
wait 0.5
type HomePage/input_edit "Here I am"
press HomePage/btn_send
wait 0.5
press "HomePage/Here I am/head"
wait 0.5
press "HomePage/Healing potion"
wait 1
