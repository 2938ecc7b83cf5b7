# Who leaves while the light runs is told in a word what he has won.
game
open DailyLotteryFrame
wait 0.5
server G2C_DAILY_LOTTERY_LOTTERY {"prize": {"entry": 50001, "count": 3000}}
wait 1
press DailyLotteryFrame/return
wait 0.4
tip "Coins x3000"
hidden DailyLotteryFrame
wait 4
hidden TimeBoxShowTipsFrame
