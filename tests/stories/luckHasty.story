# The line is slow, and the player is not. Whatever he has paid for finds him where he has paid.
game
open AppiontLotteryFrame
wait 1
slow 1
press AppiontLotteryFrame/open
press ConfirmFrame/ok
back
wait 3.2
press TimeBoxShowTipsFrame/close_btn
wait 0.4
shown AppiontLotteryFrame
press AppiontLotteryFrame/return
wait 0.4

# a new stele would bury the stone that he has just opened
open MysteriousStoneFrame
wait 6
press MysteriousStoneFrame/cover1
press ConfirmFrame/ok
back
wait 2.2
hidden MysteriousStoneFrame/cover1
press MysteriousStoneFrame/refresh
question MYSTEROUS_STONE_TITLE16
press ConfirmFrame/cancel
press MysteriousStoneFrame/return
wait 0.4

# one of the day's three games begins only with its player
festival spring
wait 2
open ChunFenHouseFrame
wait 1
press ChunFenHouseFrame/start
back
wait 2.5
shown ChunFenHouseFrame/card1_bg
