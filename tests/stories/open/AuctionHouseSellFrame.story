game
open AuctionHouseFrame
wait 0.3
press AuctionHouseFrame/menu2
press AuctionHouseFrame/row1/sell_btn
wait 0.3
