game
open FriendsFrame
wait 0.6
press FriendsFrame/haoyou_windowcheckBox3
wait 0.4
press FriendsFrame/Zora
wait 1
press PlayerAllInfoFrame/menu1_page/evaluate_wnd
wait 1
