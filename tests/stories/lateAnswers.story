# The server answers late, and the player has gone on: no window comes up over what he does by now.
hero level 80
passed 1060
game
open FriendsFrame
wait 0.5
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
slow 0.6
press FriendsFrame/Zora
wait 0.3
press FriendsFrame/return
wait 0.3
press MainMenuFrame/shop_btn
wait 3
hidden PlayerAllInfoFrame
shown DealFrame
press DealFrame/return
wait 0.5

# who stays sees her card, and the head in the chat behind it brings it back to the front
open FriendsFrame
wait 2
press FriendsFrame/haoyou_windowcheckBox3
wait 2
press FriendsFrame/Zora
wait 2
text PlayerAllInfoFrame/name "Zora"
press PlayerAllInfoFrame/return
wait 0.5
press FriendsFrame/return
wait 0.5

# the magic stones' levels are asked for by others, too
press SecondMenuButton/more_btn
press SecondMenuFrame/gem
wait 2
press GemMenuFrame/GemPack_btn
wait 0.3
press GemMenuFrame/return
wait 3
hidden GemUpdateFrame
press SecondMenuButton/more_btn

# a lineup stays as he leaves it, whatever answer is still on its way. The reserves show with theirs, and until then he
# stores none
press MainMenuFrame/embattle_btn
wait 2
press EmbattleFrame/reserve_btn
press ConfirmFrame/ok
wait 2
press "AltemateFrame/Oak Stag"
press AltemateFrame/sure_btn
wait 2
press EmbattleFrame/reserve_btn
press ConfirmFrame/ok
wait 0.3
hidden AltemateFrame/pet1
press AltemateFrame/sure_btn
sent nothing
wait 0.5
press EmbattleFrame/sure_btn
wait 0.4
press MainMenuFrame/embattle_btn
wait 0.3
shown EmbattleFrame/pet5
press EmbattleFrame/pet1
wait 2
hidden EmbattleFrame/pet5

# a list that is on its way shows that it is awaited
slow 0
passed 1060
game
press MainMenuFrame/shop_btn
wait 0.5
slow 2
press DealFrame/buy_btn
wait 1.5
shown GoodBuyFrame/Scroll/waiting
wait 4
hidden GoodBuyFrame/Scroll/waiting

# a market that was to sell one ticket leaves whoever opens it himself in peace
slow 0
game
open ChampionFrame
wait 1
tap 320 800
wait 2
server G2C_FIGHT_CHAMPION_FIGHTS {"fights": {"times": 0, "maxTimes": 10}}
slow 3
press ChampionFrame/enemy1
press ConfirmFrame/ok
wait 0.3
back
wait 1
open GoodBuyFrame
wait 8
shown GoodBuyFrame/row1

# whoever is in no legion finds one, though the list comes after its window
slow 0
hero faction 0
game
open LegionFrame
wait 1
shown LegionFrame/row1

# the purse changes before the market's list is there: nobody says yet that nothing is for sale
slow 0
game
slow 1.5
server G2C_HERO_INFO {"changed": [{"name": "gold", "value": "1100"}]}
slow 5
press MainMenuFrame/shop_btn
wait 0.3
press DealFrame/AH_btn
wait 1.5
press AuctionHouseFrame/menu2
press AuctionHouseFrame/menu1
wait 0.3
hidden AuctionHouseFrame/empty
wait 12
shown AuctionHouseFrame/row1
