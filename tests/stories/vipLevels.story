# What VIP levels bring is told where diamonds are sold, and where a new server speaks of them.
hero VIP_level 3
game
press MainTopFrame/gold_bg
wait 0.4
press PayFrame/vip_btn
wait 0.5
shown VipFrame/row1
text VipFrame/row3/rights "Level funds, only in your first week#brMore challenges for sale in the league#brArena fights you can buy a day: 5#brAuto fights in the world of chaos: 15 minutes"
press VipFrame/go
wait 0.5
hidden VipFrame
press PayFrame/return
wait 0.5
open OpenServiceActivityFrame
wait 0.5
press OpenServiceActivityFrame/go
wait 0.5
shown VipFrame/levels
press VipFrame/return
wait 0.5
shown OpenServiceActivityFrame
