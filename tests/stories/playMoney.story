# Purchases are paid from play money: each day brings some, and what is left is kept.
setting OwnRealm on
playMoney 3
game
open PayFrame
text PayFrame/practice "Play money: $3.00. More comes each day."
ready PayFrame/buy1
grey PayFrame/buy2
press PayFrame/buy2
wait 0.3
tip "You have $3.00 of play money, and get more each day. Days until it is enough for this: 1"
text PayFrame/gold "1200"
wait 1
twice PayFrame/buy1
wait 0.3
text PayFrame/practice "Play money: $2.01. More comes each day."
text PayFrame/gold "1260"
# the next day comes while he looks
online 7200
wait 0.3
text PayFrame/practice "Play money: $5.01. More comes each day."
press PayFrame/return
wait 0.4
# the month card is paid from it, too
open WelfareGetFrame
text WelfareGetFrame/practice "Play money: $5.01"
ready WelfareGetFrame/buy_btn
press WelfareGetFrame/buy_btn
wait 0.3
shown WelfareGetFrame/get_btn
press WelfareGetFrame/return
wait 0.8
open PayFrame
text PayFrame/practice "Play money: $0.02. More comes each day."
