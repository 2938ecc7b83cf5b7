# Whoever has as many friends as he may have sees so before he agrees or asks.
keeps friends {"bonds": [{"roleId": 2000001}, {"roleId": 2000002}, {"roleId": 2000003}, {"roleId": 2000004}, {"roleId": 2000005}, {"roleId": 2000006}, {"roleId": 2000007}, {"roleId": 2000008}, {"roleId": 2000009}, {"roleId": 2000010}, {"roleId": 2000011}, {"roleId": 2000012}, {"roleId": 2000013}, {"roleId": 2000014}, {"roleId": 2000015}, {"roleId": 2000016}, {"roleId": 2000017}, {"roleId": 2000018}, {"roleId": 2000019}]}
game
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.5
press FriendsFrame/haoyou_windowcheckBox4
wait 0.5
ready FriendsFrame/Bryony/add
press FriendsFrame/Merrick/agree
wait 0.5
grey FriendsFrame/Bryony/add
# into a group he can still go, and on her card it is the same
ready "FriendsFrame/Group: Golem hunters/agree"
press FriendsFrame/Bryony/player
wait 6
grey PlayerAllInfoFrame/addFriend_btn
press PlayerAllInfoFrame/addFriend_btn
wait 0.5
tip RESULT_FRIENDS_FULL
