# Until the server has told, an empty list says nothing: there may be much to come.
game
slow 1
open ChampionRecodeFrame
wait 1
hidden ChampionRecodeFrame/guest
wait 2
shown ChampionRecodeFrame/guest
back
open AuctionHouseBuyListFrame
wait 1
hidden AuctionHouseBuyListFrame/guest
wait 2
shown AuctionHouseBuyListFrame/guest
back
open AuctionHouseBuyRecordFrame
wait 3
press AuctionHouseBuyRecordFrame/menu2
press AuctionHouseBuyRecordFrame/menu1
wait 1
hidden AuctionHouseBuyRecordFrame/none
wait 2
shown AuctionHouseBuyRecordFrame/none
