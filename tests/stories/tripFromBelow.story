# Who leaves to get what is missing comes back to all that was open, not to its foremost window over the town.
hero level 80
passed 1084
game
server G2C_ITEMS {"all": true}
open SacrificeFrame
wait 0.5
press SacrificeFrame/raise_btn
wait 0.5
press OnSacrificeFrame/item1
wait 0.5
press FunTipsFrame/Market/go_btn
wait 0.5
hidden OnSacrificeFrame
back
wait 0.8
shown OnSacrificeFrame
press OnSacrificeFrame/close_btn
wait 0.5
shown SacrificeFrame
press SacrificeFrame/return
wait 0.8

open FairyListFrame
wait 0.5
press FairyListFrame/pearlBtn
wait 0.5
press FairyPearlFrame/rebuild_btn
wait 0.5
press FairyPearlRebuildFrame/no_water
wait 0.5
press FunTipsFrame/row1/go_btn
wait 0.5
hidden FairyPearlRebuildFrame
back
wait 0.8
press FairyPearlRebuildFrame/return
wait 0.5
press FairyPearlFrame/return
wait 0.5
shown FairyListFrame
