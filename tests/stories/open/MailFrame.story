game
open FriendsFrame
press FriendsFrame/youjian
wait 0.3
press FriendsFrame/youjian_page/row1
wait 0.3
