game
open FairyPearlFrame
press FairyPearlFrame/rebuild_btn
wait 0.3
