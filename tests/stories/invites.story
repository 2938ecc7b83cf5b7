# The platform's friends are invited, and counted for prizes.
setting InviteFacebook on
game
open FriendsFrame
wait 0.5
press FriendsFrame/haoyou_windowcheckBox6
wait 0.3
platform FBInviteFriendsInfo {"errorCode": 5}
wait 0.2
hidden FriendsFrame/prizes
platform FBInviteFriendsInfo [{"name": "Ann", "id": "7"}, {"name": "Ben", "id": "8"}]
wait 0.3
text FriendsFrame/inviteCount YINGJINGYAOQING 0
press "FriendsFrame/Ann/invite"
wait 0.3
text SocialConfirmFrame/question FACEBOOK_YAOQING "Ann"
press SocialConfirmFrame/sure_btn
# Ann counts as invited, whatever the player looks at until the platform has answered
wait 0.5
press "FriendsFrame/Ben/invite"
wait 0.3
press SocialConfirmFrame/return
wait 0.5
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
platform FBInvite success
sent C2G_ROLE_INVITE_FRIEND {"name": "Ann"}
press FriendsFrame/haoyou_windowcheckBox6
platform FBInviteFriendsInfo [{"name": "Ann", "id": "7"}, {"name": "Ben", "id": "8"}]
wait 0.3
text FriendsFrame/inviteCount YINGJINGYAOQING 1
grey "FriendsFrame/Ann/invite"
press FriendsFrame/youjian
wait 0.3
press FriendsFrame/youjian_page/row1
text MailFrame/title "Friends you invited"
wait 0.3
press MailFrame/get_btn
wait 0.3
# tasks that friends fulfil
open FriendTaskFrame
wait 0.5
press "FriendTaskFrame/Have five friends/receive"
wait 0.2
text "FriendTaskFrame/Have five friends/done" FRIEND_TASK_SUCCEED
press "FriendTaskFrame/Have fifteen friends/receive"
tip FRIEND_TASK_COUNTLIMIT1 15
press "FriendTaskFrame/Have three close friends/receive"
tip FRIEND_TASK_COUNTLIMIT2 3 1200
