# A pearl is polished and washed; its new words are kept or dropped.
hero level 80
game
open FairyPearlFrame
text FairyPearlFrame/progress "Progress: 35/130"
press FairyPearlFrame/level_btn
sent C2G_FAIRY_PEARL_LEVEL {"index": 1}
wait 0.3
text FairyPearlFrame/name1 "Fire pearl Lv.5"
text FairyPearlFrame/words "Now: Lv.5#brAttack+252#brCritical hits+0.3024%#brNext: Lv.6#brAttack+270#brCritical hits+0.324%"
text FairyPearlFrame/progress "Progress: 0/140"
# one order for each touch, also for one that stays
hold FairyPearlFrame/level_btn
wait 1
text FairyPearlFrame/progress "Progress: 100/140"

press FairyPearlFrame/pearl2
press FairyPearlFrame/rebuild_btn
text FairyPearlRebuildFrame/now "Health+528"
press FairyPearlRebuildFrame/use_water
press FairyPearlRebuildFrame/recast_btn
press ConfirmFrame/ok
wait 0.5
hidden FairyPearlRebuildFrame/return
# dropped, the pearl stays as it is
press FairyPearlRebuildFrame/cancel_btn
press ConfirmFrame/ok
sent C2G_FAIRY_PEARL_RECAST_CANCEL {"index": 2}
shown FairyPearlRebuildFrame/recast_btn
text FairyPearlRebuildFrame/now "Health+528"
text FairyPearlRebuildFrame/water/item_count "1/1"
press FairyPearlRebuildFrame/recast_btn
press ConfirmFrame/ok
wait 0.5
press FairyPearlRebuildFrame/keep_btn
press ConfirmFrame/ok
sent C2G_FAIRY_PEARL_RECAST_CONFIRM {"index": 2}
wait 0.5
shown FairyPearlRebuildFrame/recast_btn
press FairyPearlRebuildFrame/return
# what a washing brings after the player has left waits for him, once
server G2C_FAIRY_PEARL_RECAST {"index": 2, "words": [3], "value": 90}
press FairyPearlFrame/pearl3
press FairyPearlFrame/rebuild_btn
hidden FairyPearlRebuildFrame/keep_btn
press FairyPearlRebuildFrame/return
press FairyPearlFrame/pearl2
press FairyPearlFrame/rebuild_btn
shown FairyPearlRebuildFrame/keep_btn
press FairyPearlRebuildFrame/cancel_btn
press ConfirmFrame/ok
shown FairyPearlRebuildFrame/recast_btn
press FairyPearlRebuildFrame/return

# in the week of the pearls the washes are counted
server G2C_RECHARGE_ACTIVITIES {"activities": [{"name": "weekActivity", "end": 9000000000, "tiers": [{"falg": "NCCS"}]}]}
press FairyPearlFrame/rebuild_btn
wait 0.3
text FairyPearlRebuildFrame/week ACTICITY_FAIRY_REBUILD 0
press FairyPearlRebuildFrame/return

# washed until it shines; another try, and back
press FairyPearlFrame/one_key_btn
press FairyPearlOneKeyRebuildFrame/sure_btn
press ConfirmFrame/cancel
hidden FairyPearlOneKeyRebuildFrame
press FairyPearlRebuildFrame/return
press FairyPearlFrame/one_key_btn
press FairyPearlOneKeyRebuildFrame/gold
press FairyPearlOneKeyRebuildFrame/sure_btn
press ConfirmFrame/ok
sent C2G_FAIRY_PEARL_RECAST_ONE_KEY {"index": 2, "targetType": 2}
wait 0.5
tip RESULT_TRIES_IN_VAIN 10
press FairyPearlRebuildFrame/cancel_btn
press ConfirmFrame/ok
shown FairyPearlOneKeyRebuildFrame
press FairyPearlOneKeyRebuildFrame/return
hidden FairyPearlRebuildFrame
shown FairyPearlFrame
# nothing is left of a companion that has gone
press FairyPearlFrame/rebuild_btn
server G2C_FAIRIES {}
hidden FairyPearlRebuildFrame
hidden FairyPearlFrame
