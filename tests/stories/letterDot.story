# A letter to a new hero is found: the red dots lead to it, and end with a look.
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
shown FriendsFrame/youjian/btnTips
hidden FriendsFrame/haoyou/btnTips
press FriendsFrame/youjian
wait 0.3
hidden FriendsFrame/youjian/btnTips
press FriendsFrame/return
wait 1
hidden SecondMenuFrame/social/btnTips
