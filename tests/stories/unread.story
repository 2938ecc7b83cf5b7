# What is read as it comes leaves no red dot; what comes while nobody looks leaves one.
game
press SecondMenuButton/more_btn
wait 0.5
shown SecondMenuFrame/social/btnTips
press SecondMenuFrame/social
wait 1
press FriendsFrame/youjian
wait 0.3
press FriendsFrame/getEmailBtn
wait 0.3
press FriendsFrame/haoyou
wait 0.3
press FriendsFrame/haoyou_windowcheckBox2
wait 0.3
press FriendsFrame/haoyou_windowcheckBox4
wait 0.3
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
press FriendsFrame/Zora/chat_btn
wait 0.5
server G2C_FRIEND_MESSAGE {"partner": {"roleId": 900026, "roleName": "Zora"}, "line": {"channel": 11, "roleId": 900026, "name": "Zora", "data": "Hello!"}}
wait 0.1
press FriendChatFrame/return
wait 0.5
press FriendsFrame/return
wait 1
hidden SecondMenuFrame/social/btnTips
server G2C_FRIEND_MESSAGE {"partner": {"roleId": 900026, "roleName": "Zora"}, "line": {"channel": 11, "roleId": 900026, "name": "Zora", "data": "Gone?"}}
wait 0.3
shown SecondMenuFrame/social/btnTips
# and the way there leads to it
press SecondMenuFrame/social
wait 0.8
shown FriendsFrame/Zora/weidu
press FriendsFrame/return
wait 0.8
hidden SecondMenuFrame/social/btnTips
server G2C_FRIEND_APPLY_LIST {"strangers": [{"roleId": 900031, "roleName": "Thyra"}]}
wait 0.3
press SecondMenuFrame/social
wait 0.8
shown FriendsFrame/haoyou_windowcheckBox4/btnTips
press FriendsFrame/haoyou_windowcheckBox4
wait 0.3
shown FriendsFrame/Thyra
