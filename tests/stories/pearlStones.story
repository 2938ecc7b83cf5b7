# Whether stones are left for a wash the question tells, and so does the server, which takes nothing for none.
hero level 80
game
open FairyPearlFrame
press FairyPearlFrame/one_key_btn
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
