# What is over leaves the list of his bids while he looks at it.
hero gold 2000
game
open DealFrame
press DealFrame/AH_btn
wait 0.3
press "AuctionHouseFrame/Promotion crystal/buy_btn"
press AuctionHouseBuyFrame/sure_btn
wait 0.4
press AuctionHouseFrame/buyList_btn
wait 0.4
shown "AuctionHouseBuyListFrame/Promotion crystal"
online 22000
wait 2
text AuctionHouseBuyListFrame/none AUCTION_NO_BIDS
