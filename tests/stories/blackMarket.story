# Who has not come far sells nothing yet. The black market sells single pieces until their hour, and no more than it has; its material comes at noon.
hero gold 60
hero store_cash 20000
game
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/sell_btn_tips
tip OPEN_DEAL_SELL_TIPS
hidden GoodSellFrame
press DealFrame/blackMarket_btn
wait 1
text "BlackMarketFrame/Moon nectar/have_time" "Ends in 01:46:38"
# what he cannot pay is red, and says all of the price
server G2C_HERO_INFO {"changed": [{"name": "gold", "value": "3"}]}
text "BlackMarketFrame/Promotion water/sell_money" "Price: 20"
server G2C_HERO_INFO {"changed": [{"name": "gold", "value": "60"}]}
press "BlackMarketFrame/Moon nectar/item_buy"
press ConfirmFrame/cancel
sent nothing
press "BlackMarketFrame/Moon nectar/item_buy"
question "Spend 6000 coins on Moon nectar?#brFeeds your spirit: +500"
press ConfirmFrame/ok
sent C2G_ITEM_BLACK_MARKET_SALE {"buyItemEntry": 40126, "buyItemCounty": 1}
wait 0.3
text BlackMarketFrame/purses/store_cash "14000"
text "BlackMarketFrame/Moon nectar/solo_buy_num" JINTIANGOUMAI 4
press "BlackMarketFrame/Diver's charm/item_buy"
press ConfirmFrame/ok
wait 0.3
press "BlackMarketFrame/Diver's charm/item_buy"
tip BLACK_MARKET_CONTENT5
press "BlackMarketFrame/Wing feather/item_buy"
tip "Not enough diamonds，no credit here."

# what others buy leaves him his; past midnight other goods are there, but no material yet
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_ITEM_BLACK_MARKET_SALE {"buyItemEntry": 40397, "buyItemCounty": 1}
wait 1.2
text "BlackMarketFrame/Diver's charm/buy_number" "In stock:9"
time 7200
wait 1.2
sent C2G_SEVEN_DAY_PRIZE_INFO {"dayIndex": 4}
shown "BlackMarketFrame/Chest of choice"
text "BlackMarketFrame/Moon nectar/have_time" "Ends in 23:46:34"
press "BlackMarketFrame/menu2"
wait 1.5
hidden BlackMarketFrame/row1
text BlackMarketFrame/dialogue BLACK_MARKET_CONTENT3
time 43200
wait 1.2
shown "BlackMarketFrame/Aurora ore"
hidden BlackMarketFrame/dialogue
# what this client does not know is not for sale here
server G2C_ITEM_BLACK_MARKET_LIST {"getType": 3, "blackMarketList": [{"itemEntry": 99999, "curCount": 1}]}
wait 1.2
hidden BlackMarketFrame/row1
text BlackMarketFrame/dialogue BLACK_MARKET_CONTENT3
press BlackMarketFrame/return
wait 0.5
shown DealFrame
