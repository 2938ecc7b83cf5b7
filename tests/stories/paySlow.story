# From the tap on a price until the purchase is confirmed, nothing else can be bought.
game
slow 3
open PayFrame
press PayFrame/buy6
sent C2G_PAY {"offer": 6}
wait 1.2
shown MsgWaitingFrame
tap 168 315
sent nothing
tap 470 767
sent nothing
wait 6
hidden MsgWaitingFrame
text PayFrame/gold "9700"
press PayFrame/buy1
sent C2G_PAY {"offer": 1}
wait 7
text PayFrame/gold "9760"
# Whoever hears nothing for long is told before he can buy again.
slow 7
press PayFrame/buy1
wait 12
question PAY_UNCONFIRMED
press ConfirmFrame/ok
wait 4
text PayFrame/gold "9820"
