# The first draw of the day costs nothing. The light runs around the board, and a card tells what it was.
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/luck
wait 0.5
press "LuckGamesFrame/Wheel of fortune/play"
wait 0.6
text ActivityLottoFrame/lotto_once_pay_zuanshi " Free"
press ActivityLottoFrame/btn_lotto
sent C2G_ACTIVITY_WELFARE_LOTTERY {"lotteryType": 1, "activityIndex": 19672}
wait 1
hidden ActivityLottoShowTipsFrame
wait 5
press ActivityLottoShowTipsFrame/close_btn
wait 0.3

# The next one costs diamonds, and a pet cheers before it can be sent away.
press ActivityLottoFrame/btn_lotto
question LABEL_EQUIP_LOTTO_13 60
press ConfirmFrame/cancel
server G2C_ACTIVITY_WELFARE_LOTTERY {"lotteryType": 1, "ActivityLottoTable": [{"entry": 140}]}
wait 3.5
# he has had it for long, and gets something else
tip RESULT_PET_SOUL "Opal Serpent"
wait 4
shown ActivityLottoPetFrame/petName
sent C2G_LUCK_READ
press ActivityLottoPetFrame/btnForClose
wait 0.3

# Ten at once come as a list.
press ActivityLottoFrame/btn_lotto_ten
question LABEL_EQUIP_LOTTO_14 540
press ConfirmFrame/ok
wait 3
shown ActivityLottoTenFrame/result
press ActivityLottoTenFrame/close_btn

# Midnight brings a free draw while he thinks about the price: the question ends.
press ActivityLottoFrame/btn_lotto_ten
question LABEL_EQUIP_LOTTO_14 540
time 86400
wait 1.2
hidden ConfirmFrame
press ActivityLottoFrame/return
wait 0.5
# what comes after he has left is told in lines
server G2C_ACTIVITY_WELFARE_LOTTERY {"lotteryType": 2, "ActivityLottoTable": [{"entry": 40001, "count": 2}]}
wait 0.3
tip ITEM_GAIN_TIPS "Stamina potion" 2
hidden ActivityLottoTenFrame
