game
# the longest text is that of a charm for a pet that he does not have
server G2C_PETS {"pets": [{"entry": 101, "level": 38}]}
open AuctionHouseFrame
wait 0.3
server G2C_AUCTION_ITEM_LIST {"items": [{"uId": 1, "entryId": 40204, "owner": "Zora", "basePrize": 30, "curPrize": 55, "endTime": 1700050000}]}
press AuctionHouseFrame/row1/buy_btn
wait 0.3
