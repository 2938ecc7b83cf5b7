# A server may say any number.
hero level 70
game
open FormationFrame
server G2C_WAR_FORMATION_INFO {"formationInfo": [{"type": 1, "level": 1, "failedCount": 2147483647}]}
text FormationFrame/success "XP: 100/100"
server G2C_ITEMS {"changed": [{"id": 901, "entry": 60002, "count": 2147483647}, {"id": 902, "entry": 60002, "count": 2147483647}]}
shown FormationFrame/cost
server G2C_HERO_INFO {"changed": [{"name": "createTime", "value": "-9223372036854775807"}]}
server G2C_HERO_INFO {"changed": [{"name": "createTime", "value": "0"}]}
open GoodSellFrame
press GoodSellFrame/menu2
wait 1
server G2C_ITEM_TRADE_LIMIT {"sold": [{"entry": 60002, "count": -2147483648}]}
server G2C_ITEM_TRADE_LIST {"first_type": 3, "rows": [{"entryId": 60002, "sell_price": {"amount": 9223372036854775807}, "sell_count": -2147483648, "sell_max": 2147483647}]}
press GoodSellFrame/batchsell_btn
wait 0.3
press GoodSellFrame/choose_all_btn
shown GoodSellFrame/sure_btn
open AuctionHouseFrame
server G2C_AUCTION_ITEM_LIST {"items": [{"uId": 1, "entryId": 61001, "curPrize": 2147483647, "endTime": -9223372036854775808}]}
press AuctionHouseFrame/row1/buy_btn
press AuctionHouseBuyFrame/max_btn
text AuctionHouseBuyFrame/time AH_CONTENT9 "00:00:00"
press AuctionHouseBuyFrame/return
wait 0.4
open BlackMarketFrame
wait 0.5
server G2C_ITEM_BLACK_MARKET_LIST {"getType": 6, "blackMarketList": [{"itemEntry": 40001, "timeHour": -2147483648, "timeMinute": 2147483647}]}
text BlackMarketFrame/row1/have_time ""
