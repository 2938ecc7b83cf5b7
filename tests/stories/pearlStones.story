# Whoever has no stone left for a wash is not asked whether a pearl should be washed until it shines.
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
ready FairyPearlOneKeyRebuildFrame/sure_btn
press FairyPearlOneKeyRebuildFrame/sure_btn
hidden ConfirmFrame
text FunTipsFrame/name "Tide stone"
