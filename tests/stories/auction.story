# The auction house: an item bought at once, a bid that wins, and something sold to them. All of it comes by mail.
hero gold 2000
item 40033 1
game
open DealFrame
press DealFrame/AH_btn
sent C2G_AUCTION_ITEM_LIST {}
wait 0.3
press "AuctionHouseFrame/Sapphire/buy_btn"
hold AuctionHouseBuyFrame/next_btn
press AuctionHouseBuyFrame/max_btn
press AuctionHouseBuyFrame/sure_btn
question AH_CONTENT32 80
press ConfirmFrame/cancel
shown AuctionHouseBuyFrame
press AuctionHouseBuyFrame/sure_btn
press ConfirmFrame/ok
wait 0.4
tip RESULT_AUCTION_BOUGHT
hidden AuctionHouseBuyFrame
text AuctionHouseFrame/purses/gold "1920"
# one step above the price is soon too little
press "AuctionHouseFrame/Promotion crystal/buy_btn"
text AuctionHouseBuyFrame/steps AH_CONTENT21 1 3 38
press AuctionHouseBuyFrame/sure_btn
wait 0.4
tip RESULT_AUCTION_BID 38
press AuctionHouseFrame/buyList_btn
wait 0.4
shown "AuctionHouseBuyListFrame/Promotion crystal"
press AuctionHouseBuyListFrame/return
wait 0.4
press "AuctionHouseFrame/Promotion crystal/buy_btn"
grey AuctionHouseBuyFrame/sure_btn
press AuctionHouseBuyFrame/sure_btn
tip AH_CONTENT26
press AuctionHouseBuyFrame/return
wait 0.4
# what is offered for little finds its buyer; a piece that is bound stays in the bag
swipe 300 700 300 300
wait 1
server G2C_ITEMS {"changed": [{"id": 1, "entry": 40041, "count": 1, "statue": 1}]}
press AuctionHouseFrame/menu2
press "AuctionHouseFrame/Star stone/sell_btn"
text AuctionHouseSellFrame/price AH_CONTENT15 20
type AuctionHouseSellFrame/edit "19"
press AuctionHouseSellFrame/sure_btn
tip AH_CONTENT30
type AuctionHouseSellFrame/edit "200"
press AuctionHouseSellFrame/sure_btn
tip AH_CONTENT31
type AuctionHouseSellFrame/edit "75"
text AuctionHouseSellFrame/price AH_CONTENT15 200
press AuctionHouseSellFrame/time2
text AuctionHouseSellFrame/price AH_CONTENT15 75
# on a phone the keyboard may go while the field is still the one to write into
type AuctionHouseSellFrame/edit "90"
keyboard 600
keyboard away
text AuctionHouseSellFrame/price AH_CONTENT15 90
press AuctionHouseSellFrame/time1
type AuctionHouseSellFrame/edit "20"
enter
wait 0.4
tip RESULT_AUCTION_LISTED
# how much a thing without a highest price may cost, the server decides
press "AuctionHouseFrame/Old book/sell_btn"
type AuctionHouseSellFrame/edit "2000"
press AuctionHouseSellFrame/sure_btn
sent C2G_AUCTION_ON_SHELF {"basePrize": 2000}
wait 0.4
tip RESULT_AUCTION_TOO_DEAR 1500
hidden AuctionHouseFrame/row1/buy_btn
time 7400
wait 1.5
press AuctionHouseFrame/buyRecord_btn
wait 0.4
shown AuctionHouseBuyRecordFrame/row1/line
server G2C_AUCTION_RECORD_LIST {"notes": [{"entryId": 40041, "buyTime": 1700000000, "buyPlayerName": "Lotte", "buyPrize": 28}]}
text AuctionHouseBuyRecordFrame/row1/line "11-14, 22:13:20 Lotte paid  28 for Star stone"
press AuctionHouseBuyRecordFrame/menu2
wait 0.4
shown AuctionHouseBuyRecordFrame/row1/line
press AuctionHouseBuyRecordFrame/return
wait 0.4
press AuctionHouseFrame/return
wait 0.4
press DealFrame/return
wait 0.4
open FriendsFrame
press FriendsFrame/youjian
wait 0.4
press FriendsFrame/youjian_page/row1
text MailFrame/title "Your item is sold"
wait 0.4
press MailFrame/get_btn
wait 0.4
hidden MailFrame
text MainTopFrame/gold "1908"
