# What the player chooses while an answer is on its way, and what ends then.
item 40741 2
item 40742 2
item 1001 20
item 1003 20
passed 1060
game
# the choice of what is sold next ends when what was sold leaves the bag
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/sell_btn
wait 1
slow 0.8
press GoodSellFrame/batchsell_btn
wait 0.3
press GoodSellFrame/menu_q_3
press GoodSellFrame/sure_btn
press ConfirmFrame/ok
wait 0.5
press GoodSellFrame/menu_q_1
wait 1.5
text GoodSellFrame/purses/store_cash "259240"
hidden GoodSellFrame/moneyFrame
shown GoodSellFrame/batchsell_btn
slow 0
press GoodSellFrame/return
wait 0.5
press DealFrame/return
wait 0.5

# of the weddings that the hero asks for, the last one counts
open FriendsFrame
wait 0.5
press FriendsFrame/haoyou
wait 0.3
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/team_btn
wait 0.5
back
wait 0.5
open FriendsFrame
wait 0.5
press FriendsFrame/mate
wait 0.3
press FriendsFrame/marry1
wait 0.5
press FriendsFrame/marry2
wait 10
hidden FriendsFrame/makeup
text FriendsFrame/love "Love: 50"
grey FriendsFrame/team
