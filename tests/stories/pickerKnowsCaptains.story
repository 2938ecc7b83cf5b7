# Beside a friend who leads a team by now stands "Join", though nobody has looked at his friends since.
hero level 60
passed 1080
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
open FriendsFrame
wait 0.6
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
type FriendsFrame/input_edit "Hazel"
press FriendsFrame/searchBtn
wait 0.3
press ConfirmFrame/ok
neighbour Hazel C2G_APPLY_FRIEND_ADD_AGREE {"friendId": $hero, "isAgree": 1}
wait 0.3
press FriendsFrame/return
wait 0.6
neighbour Hazel C2G_TEAM_JOIN {"activity": 1}
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/team
wait 0.6
press TeamMemberFrame/invite2
wait 0.6
text ChooseMemberFrame/Hazel/choose_btn TEAM_JOIN
