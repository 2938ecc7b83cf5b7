# What stamina brings finds no diamonds without end: those who live here pay one player only so much a day. He reads it
# before he pays for a place in the list, and when they have no more for him. The next day they bid again.
hero gold 100
game
open AuctionHouseFrame
wait 0.5
press AuctionHouseFrame/menu2
wait 0.3
press AuctionHouseFrame/row1/sell_btn
wait 0.4
text AuctionHouseSellFrame/limit AUCTION_OTHERS_PAY 150 1500
press AuctionHouseSellFrame/sure_btn
wait 0.4
press AuctionHouseFrame/row2/sell_btn
wait 0.4
press AuctionHouseSellFrame/sure_btn
wait 0.4
press AuctionHouseFrame/row3/sell_btn
wait 0.4
press AuctionHouseSellFrame/sure_btn
wait 0.4
tip RESULT_AUCTION_LISTED
online 7300
wait 1
press AuctionHouseFrame/row1/sell_btn
wait 0.4
press AuctionHouseSellFrame/sure_btn
wait 0.4
press AuctionHouseFrame/row2/sell_btn
wait 0.4
press AuctionHouseSellFrame/sure_btn
wait 0.4
press AuctionHouseFrame/row3/sell_btn
wait 0.4
press AuctionHouseSellFrame/sure_btn
wait 0.4
online 7300
wait 1
press AuctionHouseFrame/row1/sell_btn
wait 0.4
press AuctionHouseSellFrame/sure_btn
wait 0.4
tip RESULT_AUCTION_LATE 1500
press AuctionHouseFrame/buyRecord_btn
wait 0.5
shown AuctionHouseBuyRecordFrame/row5/line
press AuctionHouseBuyRecordFrame/return
wait 0.5
time 86400
wait 1.5
press AuctionHouseFrame/row1/sell_btn
wait 0.4
press AuctionHouseSellFrame/sure_btn
wait 0.4
tip RESULT_AUCTION_LISTED
