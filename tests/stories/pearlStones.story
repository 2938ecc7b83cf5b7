# Whether stones are left for a wash the question tells, and so does the server, which takes nothing for none.
hero level 80
keeps bag {"items": [{"id": 1, "entry": 40397, "count": 2}, {"id": 2, "entry": 40135, "count": 12}], "purse": []}
keeps bag {"book": {"earlier": [{"entry": 40397, "gained": 2}, {"entry": 40135, "gained": 12}]}}
game
open FairyPearlFrame
press FairyPearlFrame/one_key_btn
# it takes the charm that it shows, and nothing else
server G2C_ITEMS {"changed": [{"id": 1, "entry": 40397, "count": 0}]}
text FairyPearlOneKeyRebuildFrame/cost/item_count "0/1"
grey FairyPearlOneKeyRebuildFrame/sure_btn
press FairyPearlOneKeyRebuildFrame/sure_btn
tip SKILL_HINT_NOT_ENOUGH_CAILIAO
server G2C_ITEMS {"changed": [{"id": 1, "entry": 40397, "count": 2}]}
ready FairyPearlOneKeyRebuildFrame/sure_btn
press FairyPearlOneKeyRebuildFrame/gold
press FairyPearlOneKeyRebuildFrame/sure_btn
press ConfirmFrame/ok
wait 0.5
press FairyPearlRebuildFrame/cancel_btn
press ConfirmFrame/ok
wait 0.5
press FairyPearlOneKeyRebuildFrame/sure_btn
question "Wash this pearl until its bonuses are good enough? Each wash costs its stones as well.#brNot enough of this: Tide stone"
press ConfirmFrame/ok
sent C2G_FAIRY_PEARL_RECAST_ONE_KEY {"targetType": 1}
tip RESULT_ITEM_LACKING
