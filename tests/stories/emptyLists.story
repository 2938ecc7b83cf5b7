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
wait 2
shown AuctionHouseBuyRecordFrame/none
back
# Where the first piece comes from stands below the room that waits for it.
server G2C_ITEMS {"all": true}
open FairyEquipOperateFrame
wait 0.5
text FairyEquipOperateFrame/note " You have no such gear yet. Exchange brings the first piece."
