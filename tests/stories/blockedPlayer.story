# Whoever has blocked a player is told so when he gives, writes or offers them anything.
item 40735 1
game
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.6
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/black_btn
wait 0.5
grey PlayerAllInfoFrame/addFriend_btn
grey PlayerAllInfoFrame/team_btn
press PlayerAllInfoFrame/team_btn
sent C2G_TEAM_INVITE {"id": 900026}
tip RESULT_BLOCKED "Zora"
press PlayerAllInfoFrame/homepage
wait 0.6
grey HomePage/btn_send
press HomePage/send_flower
sent C2G_SPACE_SEND_FLOWER {"roleid": 900026}
tip RESULT_BLOCKED "Zora"
wait 0.6
# whoever has no egg is led to one all the same: it is good for others, too
press HomePage/send_egg
tip HOMEPAGE_LAVEL20
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
type HomePage/input_edit "Hello"
press HomePage/btn_send
tip RESULT_BLOCKED "Zora"
# and keeps what was typed
wait 0.3
text HomePage/input_edit "Hello"
press HomePage/return
wait 0.5
press PlayerAllInfoFrame/return
wait 0.5
press FriendsFrame/Zora/chat_btn
wait 0.5
type FriendChatFrame/input_edit "Hello"
grey FriendChatFrame/btn_send
press FriendChatFrame/btn_send
tip RESULT_BLOCKED "Zora"
press FriendChatFrame/return
wait 0.5

# Once Zora is taken off the list, all is as before.
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/black_btn
wait 0.5
press PlayerAllInfoFrame/team_btn
sent C2G_TEAM_INVITE {"id": 900026}
