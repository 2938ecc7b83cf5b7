# Whoever has as many friends as he may have sees so before he agrees or asks.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.5
press FriendsFrame/haoyou_windowcheckBox4
wait 0.5
ready FriendsFrame/Merrick/agree
ready FriendsFrame/Bryony/add
server G2C_FRIENDS {"friends": [{"roleId": 1}, {"roleId": 2}, {"roleId": 3}, {"roleId": 4}, {"roleId": 5}, {"roleId": 6}, {"roleId": 7}, {"roleId": 8}, {"roleId": 9}, {"roleId": 10}, {"roleId": 11}, {"roleId": 12}, {"roleId": 13}, {"roleId": 14}, {"roleId": 15}, {"roleId": 16}, {"roleId": 17}, {"roleId": 18}, {"roleId": 19}, {"roleId": 20}]}
wait 0.3
grey FriendsFrame/Merrick/agree
grey FriendsFrame/Bryony/add
# into a group he can still go, and on her card it is the same
ready "FriendsFrame/Group: Golem hunters/agree"
press FriendsFrame/Bryony/player
wait 6
grey PlayerAllInfoFrame/addFriend_btn
