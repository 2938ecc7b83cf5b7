# The line is slow, and the player already does the next thing. Nothing that he has paid for is lost.
game
open AppiontLotteryFrame
wait 1
slow 1
press AppiontLotteryFrame/open
press ConfirmFrame/ok
wait 0.6
press AppiontLotteryFrame/row2
press AppiontLotteryFrame/open
press ConfirmFrame/ok
wait 2.1
# the first box still shakes: a word tells what was in it
tip "Star nectar x1"
wait 1
shown TimeBoxShowTipsFrame
press TimeBoxShowTipsFrame/close_btn
wait 0.4
press AppiontLotteryFrame/return
wait 0.4

# a new stele would bury the stone that he has just opened
open MysteriousStoneFrame
wait 6
press MysteriousStoneFrame/cover1
press ConfirmFrame/ok
press MysteriousStoneFrame/refresh
tip OPERATION_TOO_BUSY_TRY_LATER
wait 2.5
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
