# A washing that is paid for is still offered after the connection was lost.
hero level 80
game
open FairyPearlFrame
press FairyPearlFrame/pearl2
press FairyPearlFrame/rebuild_btn
press FairyPearlRebuildFrame/recast_btn
press ConfirmFrame/ok
wait 0.5
shown FairyPearlRebuildFrame/keep_btn
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.3
open FairyPearlFrame
press FairyPearlFrame/pearl2
press FairyPearlFrame/rebuild_btn
press FairyPearlRebuildFrame/keep_btn
press ConfirmFrame/ok
sent C2G_FAIRY_PEARL_RECAST_CONFIRM {"index": 2}
wait 0.5
shown FairyPearlRebuildFrame/recast_btn
