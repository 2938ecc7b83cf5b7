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

# A battle is not disturbed by the gear that the hero has won before it.
time 604800
wait 1
open EquipLottoFrame
wait 0.5
press EquipLottoFrame/btn_lotto
press ConfirmFrame/ok
wait 0.5
fight 1001
still
wait 5
hidden EquipLottoShowEquipTipsFrame
fought
wait 1
press EquipLottoShowEquipTipsFrame/close_btn

# So does a battle tell it that comes between a box or an egg and what was in it, and what a pet leaves that the hero
# has already.
time 259200
wait 1
open ActivityLottoFrame
wait 0.5
server G2C_ACTIVITY_WELFARE_LOTTERY {"lotteryType": 1, "ActivityLottoTable": [{"entry": 140}]}
open AppiontLotteryFrame
wait 0.5
server G2C_LUCKY_CANDY_LOTTERY {"prize": {"entry": 40001, "count": 2}}
wait 0.3
fight 1001
wait 0.3
tip "Stamina potion x2"
tip RESULT_PET_SOUL "Opal Serpent"
fought
wait 1

# Ten draws at once are more than the screen has lines for. What the answer brings in a battle is read behind it, and of
# a pet that has come twice, what the second one leaves.
open ActivityLottoFrame
wait 0.5
fight 1001
still
server G2C_ACTIVITY_WELFARE_LOTTERY {"lotteryType": 2, "ActivityLottoTable": [{"entry": 40001, "count": 2}, {"entry": 120}, {"entry": 40070, "count": 1}, {"entry": 40001, "count": 3}, {"entry": 120}, {"entry": 40053, "count": 4}]}
tip RESULT_PET_SOUL "Thorn Wolf"
fought
wait 1
question "You received: Stamina potion x5, Thorn Wolf x2, Sweep ticket, Casting water x4"
press ConfirmFrame/ok
wait 0.5

# That the connection is lost comes before the prize.
open DailyLotteryFrame
wait 0.5
server G2C_DAILY_LOTTERY_LOTTERY {"prize": {"entry": 50001, "count": 3000}}
wait 6
shown TimeBoxShowTipsFrame
server gone
question NET_LOST
press ConfirmFrame/ok
wait 0.5
shown LoginAuthFrame
