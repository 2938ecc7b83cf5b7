# What only auctions bring is looked for where the player stands, and the market is still behind it.
game
open DealFrame
press DealFrame/AH_btn
wait 0.5
press AuctionHouseFrame/menu2
wait 0.5
swipe 300 700 300 200
wait 1
press "AuctionHouseFrame/Old book/get_btn"
wait 0.6
press "FunTipsFrame/Auction house/go_btn"
wait 0.6
hidden FunTipsFrame
shown AuctionHouseFrame/refresh_btn
hidden "AuctionHouseFrame/Old book/get_btn"
press AuctionHouseFrame/return
wait 0.6
shown DealFrame
