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
shown EquipLottoShowEquipTipsFrame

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
