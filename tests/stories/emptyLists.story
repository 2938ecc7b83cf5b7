# Until the server has told, an empty list says nothing: there may be much to come.
game
slow 1
open AuctionHouseBuyListFrame
wait 1
hidden AuctionHouseBuyListFrame/none
wait 2
shown AuctionHouseBuyListFrame/none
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
