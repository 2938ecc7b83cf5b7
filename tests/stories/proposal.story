# A close friend proposes to a hero who has no rings. He thinks about it, and says yes another day.
game
server G2C_MARRY_REQUEST {"name": "Bryony", "marryType": 2}
server G2C_MARRY_REQUEST {"name": "Vesna", "marryType": 1}
question MATE_MARRIEDRESULT "Bryony"
text ConfirmFrame/ok BUTTON_ACCEPT
twice ConfirmFrame/ok
sent C2G_MARRY_CONFIRM_MSG {"result": 1, "marry": 2}
# nor does the hero marry the next one because he taps on and on
wait 0.2
tap 420 570
wait 0.2
tap 420 570
wait 0.2
tap 420 570
wait 0.3
question MATE_MARRIEDRESULT "Vesna"
press ConfirmFrame/cancel
sent C2G_MARRY_CONFIRM_MSG {"result": 0, "marry": 1}
open FriendsFrame
wait 0.5
press FriendsFrame/haoyou
wait 0.3
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/team_btn
wait 0.5
back
wait 0.5
open FriendsFrame
wait 0.5
press FriendsFrame/mate
wait 4
question MATE_MARRIEDRESULT "Zora"
press ConfirmFrame/cancel
wait 0.5
time 86400
press FriendsFrame/haoyou
press FriendsFrame/mate
wait 4
press ConfirmFrame/ok
wait 1
shown LoadViewFrame
wait 4
shown FriendsFrame/divorce
