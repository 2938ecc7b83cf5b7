# Who buys five challenges gets five, whatever else the server says meanwhile.
hero VIP_level 3
hero level 25
game
open GlobalLadderFrame
wait 1
press GlobalLadderFrame/go
wait 4
open GlobalLadderCountFrame
slow 0.5
press GlobalLadderCountFrame/tenTimes_btn
wait 0.3
server G2C_RESULT {"code": 10022, "arguments": ["Anna"]}
wait 7
text GlobalLadderHouseFrame/count "Challenges left: 15"
