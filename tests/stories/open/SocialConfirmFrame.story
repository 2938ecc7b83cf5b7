setting InviteFacebook on
game
open FriendsFrame
wait 0.5
press FriendsFrame/haoyou_windowcheckBox6
wait 0.3
platform FBInviteFriendsInfo [{"name": "Ann", "id": "7"}]
wait 0.3
press "FriendsFrame/Ann/invite"
wait 1
