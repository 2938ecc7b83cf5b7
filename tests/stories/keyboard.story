# A window to write in rises above the phone's keyboard. Shown anew it stands where it belongs, also when the keyboard
# went only after the window.
game
open FriendsFrame
wait 0.6
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
keyboard 600
place FriendsFrame -5 -320
keyboard away
place FriendsFrame -5 20
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/homepage
wait 0.6
keyboard 600
place HomePage 0 -360
back
wait 0.5
keyboard away
press PlayerAllInfoFrame/homepage
wait 0.6
place HomePage 0 0
press HomePage/return
wait 0.5
press PlayerAllInfoFrame/return
wait 0.5
press FriendsFrame/Zora/chat_btn
wait 0.6
keyboard 600
place FriendChatFrame 0 -244
place FriendChatFrame/return 552 0
type FriendChatFrame/input_edit "What do you say?"
press FriendChatFrame/btn_send
wait 0.5
shown "FriendChatFrame/What do you say?"
press FriendChatFrame/return
wait 0.5
keyboard away
press FriendsFrame/Zora/chat_btn
wait 0.6
place FriendChatFrame 0 0
press FriendChatFrame/return
wait 0.5
press FriendsFrame/return
wait 0.5
open ChatInChannelFrame
wait 0.5
keyboard 600
press ChatInChannelFrame/return
wait 0.5
keyboard away
open ChatInChannelFrame
wait 0.5
place ChatInChannelFrame 0 50
press ChatInChannelFrame/return
wait 0.5
open NationWarFindPointFrame
wait 0.6
keyboard 600
place NationWarFindPointFrame 40 70
