game
open FriendsFrame
press FriendsFrame/youjian
wait 0.3
press FriendsFrame/Welcome!
wait 0.3
