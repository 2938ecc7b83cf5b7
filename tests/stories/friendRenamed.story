# Voices go by names. Whoever gets another one while somebody talks with him still hears him, and not who took the old one.
says 2
game
open FriendsFrame
wait 0.6
press FriendsFrame/Greta
wait 0.5
server G2C_FRIEND_TALKS {"talks": [{"partner": {"roleId": 900007, "roleName": "Gretel"}, "lines": [{"channel": 11, "data": "Guess who", "roleId": 900007, "name": "Gretel"}]}]}
text FriendChatFrame/title "Gretel"
press FriendChatFrame/input_change_btn
keep FriendChatFrame/voice_input_btn
wait 2
lift
sent C2G_CHANNEL_VOICE {"channel": 11, "name": "Gretel"}
