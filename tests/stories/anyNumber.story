# A server may say any number.
hero level 70
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/war
wait 0.6
server G2C_FACTIONWAR_READY {"state": {"status": 5, "next": 1700009000}}
shown ActivityFrame/out_mode_anim
# a war that is at no round that this client knows has none to count towards
server G2C_FACTIONWAR_READY {"state": {"status": 15, "next": 1700009000}}
hidden ActivityFrame/out_mode_anim
text ActivityFrame/out_mode_tips ""
open LegionBestNumberFrame
wait 0.5
server G2C_ELITE_STATE {"state": {"stage": 5}}
shown LegionBestNumberFrame/enter_glow
server G2C_ELITE_STATE {"state": {"stage": 9}}
hidden LegionBestNumberFrame/enter_glow
open FormationFrame
server G2C_WAR_FORMATION_INFO {"formationInfo": [{"type": 1, "level": 1, "failedCount": 2147483647}]}
text FormationFrame/success "XP: 100/100"
server G2C_ITEMS {"changed": [{"id": 901, "entry": 60002, "count": 2147483647}, {"id": 902, "entry": 60002, "count": 2147483647}]}
shown FormationFrame/cost
# whose formation has come further than this client's tables can still use it
server G2C_WAR_FORMATION_INFO {"formationInfo": [{"type": 1, "level": 99}]}
text FormationFrame/name "Wedge Lv.5"
shown FormationFrame/most
press FormationFrame/use_btn
sent C2G_WAR_FORMATION_SET {"formationType": 1}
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
# Rewards that no table knows ask nobody to read them.
server G2C_PRIZES {"prizes": [{"entry": 2147483647, "count": 1}]}
wait 0.3
hidden ConfirmFrame
