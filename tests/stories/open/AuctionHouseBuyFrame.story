game
open AuctionHouseFrame
wait 0.3
press AuctionHouseFrame/row1/buy_btn
wait 0.3
