# At the end of the last layer may wait a pet that the hero has had for long.
keeps mysteryStele {"run": 19675, "layer": 3, "finalPrize": 1, "opened": [{"stone": 1, "prize": 1}, {"stone": 2, "prize": 2}, {"stone": 3, "prize": 3}, {"stone": 4, "prize": 4}, {"stone": 5, "prize": 5}, {"stone": 6, "prize": 6}, {"stone": 7, "prize": 7}, {"stone": 8, "prize": 8}]}
game
open MysteriousStoneFrame
wait 5
# so far down, one tap does not leave the stele, though he has ticked "Not again today" this morning
press MysteriousStoneFrame/refresh
question MYSTEROUS_STONE_TITLE16
hidden ConfirmFrame/doNotAskToday
press ConfirmFrame/cancel
wait 0.5
press MysteriousStoneFrame/cover9
press ConfirmFrame/ok
wait 1
shown ActivityLottoPetFrame
tip RESULT_PET_SOUL "Opal Serpent"

# All that lies there is seen before the stones are mixed. The key leads to the next layer.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/luck
wait 0.5
swipe 300 800 300 200
wait 1.5
press "LuckGamesFrame/Mystery stele/play"
wait 1
hidden MysteriousStoneFrame/cover1
grey MysteriousStoneFrame/refresh
wait 3.5
press MysteriousStoneFrame/cover5
question MYSTEROUS_STONE_TITLE15 20
press ConfirmFrame/ok
sent C2G_MYSTERTIOUS_STELE_GET_DATA {"index": 5}
wait 0.3
hidden MysteriousStoneFrame/cover5
sent C2G_LUCK_READ

server G2C_MYSTERTIOUS_STELE_KEY {"prize": {"entry": 40203, "count": 2}}
wait 0.5
press TimeBoxShowTipsFrame/close_btn
wait 0.3
sent C2G_MYSTERTIOUS_REFRESH_ACTION {}
server G2C_MYSTERTIOUS_STELE_KEY {"prize": {"entry": 140}}
wait 4
back
hidden ActivityLottoPetFrame
wait 0.3
sent C2G_MYSTERTIOUS_REFRESH_ACTION {}

# A new stele: what has been opened is lost, and the third of a day costs diamonds.
press MysteriousStoneFrame/refresh
question MYSTEROUS_STONE_TITLE16
press ConfirmFrame/ok
sent C2G_MYSTERTIOUS_STELE_REFRESH_PRIZE {}
wait 4.5
press MysteriousStoneFrame/refresh
sent C2G_MYSTERTIOUS_STELE_REFRESH_PRIZE {}
wait 4.5
press MysteriousStoneFrame/refresh
question MYSTEROUS_STONE_TITLE14 30
press ConfirmFrame/ok
sent C2G_MYSTERTIOUS_STELE_REFRESH_PRIZE {}
# leaving in the middle of it all does no harm
wait 1
back
wait 0.5
press "LuckGamesFrame/Mystery stele/play"
wait 0.5
shown MysteriousStoneFrame/cover1
press MysteriousStoneFrame/rules
wait 0.5
press BossExplainFrame/close_btn
