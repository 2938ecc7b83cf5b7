# Until the server has told, an empty list says nothing: there may be much to come.
game
slow 1
open ChampionRecodeFrame
wait 1
hidden ChampionRecodeFrame/guest
wait 2
shown ChampionRecodeFrame/guest
text ChampionRecodeFrame/none ARENA_NO_FIGHTS
back
open AuctionHouseBuyListFrame
wait 1
hidden AuctionHouseBuyListFrame/guest
wait 2
shown AuctionHouseBuyListFrame/guest
text AuctionHouseBuyListFrame/none AUCTION_NO_BIDS
back
open AuctionHouseBuyRecordFrame
wait 3
press AuctionHouseBuyRecordFrame/menu2
press AuctionHouseBuyRecordFrame/menu1
wait 1
hidden AuctionHouseBuyRecordFrame/none
hidden AuctionHouseBuyRecordFrame/guest
wait 2
shown AuctionHouseBuyRecordFrame/none
shown AuctionHouseBuyRecordFrame/guest
back
open ChampionServerPrizeFrame
wait 1
text ChampionServerPrizeFrame/row1/first ""
wait 2
text ChampionServerPrizeFrame/row1/first PRIZE_NO_PLAYER
back
open SkyTowerFrame
wait 4
press SkyTowerFrame/team
wait 1
hidden TeamFrame/none
wait 3
shown TeamFrame/row1
back
wait 3
back
wait 3
# Where the first piece comes from stands in the room that waits for it.
server G2C_ITEMS {"all": true}
open FairyEquipOperateFrame
wait 0.5
text FairyEquipOperateFrame/none MAGIC_GEAR_NONE_HERE
back
wait 0.5
open FairyEquipDecomposeFrame
wait 0.5
text FairyEquipDecomposeFrame/none MAGIC_SPLIT_NONE
