game
open ActivityLottoFrame
wait 0.5
server G2C_ACTIVITY_WELFARE_LOTTERY {"lotteryType": 1, "ActivityLottoTable": [{"entry": 140}]}
wait 8
