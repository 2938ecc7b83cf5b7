# Whoever taps a number types a new one, however long he thinks about it and whatever comes meanwhile.
game
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/buy_btn
wait 1
press GoodBuyFrame/menu2
wait 1
press "GoodBuyFrame/Moon silver/item_buy"
wait 0.5
press DealItemFrame/choose_num
server G2C_HERO_INFO {"changed": [{"name": "HP", "value": 77}]}
wait 3
write "3"
text DealItemFrame/choose_num "3"
server G2C_HERO_INFO {"changed": [{"name": "HP", "value": 78}]}
text DealItemFrame/choose_num "3"
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 60002, "count": 3}
wait 0.5

# a nought before it does not count, and what is short of the next step is seen before it is ordered
press "GoodBuyFrame/Moon silver/item_buy"
wait 0.5
press DealItemFrame/choose_num
write "05"
text DealItemFrame/choose_num "5"
# a mouse puts its cursor between the digits that he has typed, and the next time he writes a new number again
press DealItemFrame/choose_num
write "1"
text DealItemFrame/choose_num "15"
back
wait 0.5
press "GoodBuyFrame/Moon silver/item_buy"
wait 0.5
press DealItemFrame/choose_num
write "2"
text DealItemFrame/choose_num "2"
press DealItemFrame/return
wait 0.5
press GoodBuyFrame/return
wait 0.5
