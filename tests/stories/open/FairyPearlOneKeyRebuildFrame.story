game
open FairyPearlFrame
press FairyPearlFrame/one_key_btn
wait 0.3
