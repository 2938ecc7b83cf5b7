# A letter to a new hero is found: the red dots lead to it, and end there.
newcomer
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
press LoginRoleListFrame/enter
wait 0.5
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/social
wait 1
shown FriendsFrame/youjian/redDot
hidden FriendsFrame/haoyou/redDot
press FriendsFrame/youjian
wait 0.3
hidden FriendsFrame/youjian/redDot
press FriendsFrame/return
wait 1
hidden SecondMenuFrame/social/redDot
