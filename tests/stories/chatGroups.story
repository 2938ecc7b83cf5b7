# Groups: one is talked in, muted, filled and left, an invitation is taken, and a new one made.
hero level 50
game
open FriendsFrame
wait 0.6
press FriendsFrame/haoyou_windowcheckBox2
wait 0.4
text "FriendsFrame/Group: Early risers/weidu" "1"
press "FriendsFrame/Group: Early risers"
wait 0.5
press FriendChatGroupFrame/return
wait 0.5
hidden "FriendsFrame/Group: Early risers/weidu"
press "FriendsFrame/Group: Early risers"
wait 0.5
type FriendChatGroupFrame/input_edit "I do!"
press FriendChatGroupFrame/btn_send
sent C2G_CHANNEL_SEND {"channel": 13, "groupId": 1}
wait 5
shown "FriendChatGroupFrame/I do!"
# what is refused there can be sent again
server G2C_CHANNEL_UNSAID {"to": 1, "line": {"channel": 13, "data": "And now?"}}
text FriendChatGroupFrame/input_edit "And now?"
press FriendChatGroupFrame/btn_chatgroup_list
wait 0.5
hidden FriendChatGroupFrame
press FriendChatGroupListFrame/messageOnOff
sent C2G_NO_TROUBLE_SETTING {"mode": 1, "GroupId": 1}
press FriendChatGroupListFrame/invitebtn
wait 0.5
press CreateChatGroupFrame/row1/chickboxBtn
press CreateChatGroupFrame/row2/chickboxBtn
press CreateChatGroupFrame/row2/chickboxBtn
press CreateChatGroupFrame/Orrin/chickboxBtn
# a battle comes between, and leaves the page and who is ticked as they were
fight 1049
wait 3
fought
wait 2
press CreateChatGroupFrame/surebtn
sent C2G_CHAT_GROUP_INVITE_JOIN {"groupId": 1, "inviteList": [900026, 900015]}
tip CHATGROUP_ASKED 2
wait 5
text FriendChatGroupListFrame/title CHATGROUP_TEAM 6 10
press FriendChatGroupListFrame/exitbtn
question CHATGROUP_QUIT_ASK
press ConfirmFrame/ok
wait 0.5
hidden FriendChatGroupListFrame
hidden FriendChatGroupFrame
shown FriendsFrame
hidden "FriendsFrame/Group: Early risers"
press FriendsFrame/haoyou_windowcheckBox4
wait 0.3
press "FriendsFrame/Orrin invites you/agree"
sent C2G_CHAT_GROUP_AGREE_JOIN {"groupId": 2, "agree": 1}
press FriendsFrame/haoyou_windowcheckBox2
wait 0.3
shown "FriendsFrame/Group: Golem hunters"
press FriendsFrame/chatgroup
question GROUP_CHAT_TXT1
press ConfirmFrame/ok
wait 0.5
shown CreateChatGroupFrame
press CreateChatGroupFrame/return
wait 0.3
press FriendsFrame/chatgroup
press ConfirmFrame/ok
wait 0.5
# an invitation from nobody is none, and a group that is gone closes what is about it
server G2C_CHAT_GROUP_LIST {"invitations": [{"id": 9, "name": "Nobody's"}]}
wait 0.3
hidden CreateChatGroupFrame
press FriendsFrame/haoyou_windowcheckBox4
wait 0.3
shown FriendsFrame/recommend_window
# each that he has made has a name of its own
press FriendsFrame/haoyou_windowcheckBox2
wait 0.5
shown "FriendsFrame/Group: Rowan's group"
shown "FriendsFrame/Group: Rowan's group 2"
# who invites him to one is told at once
server G2C_CHAT_GROUP_LIST {"invitations": [{"id": 9, "name": "Night owls", "members": [{"roleId": 900001, "roleName": "Alder"}]}]}
tip CHATGROUP_INVITED "Alder"
