# A pet that joins while the wheel turns says nothing of what the hero has drawn: cut off now, he would read that when he comes back.
game
open ActivityLottoFrame
wait 0.6
press ActivityLottoFrame/btn_lotto
sent C2G_ACTIVITY_WELFARE_LOTTERY {"lotteryType": 1, "activityIndex": 19672}
wait 1
server G2C_RESULT {"code": 4041, "arguments": ["120"]}
wait 0.3
text ActivityLottoPetFrame/petName "Thorn Wolf"
sent nothing
