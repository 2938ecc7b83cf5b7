# What the hero has bought as often as he may, or cannot pay for, looks so, and still says why.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/allActivity
wait 0.5
swipe 600 130 100 130
wait 1
press AllActivityFrame/menu10
wait 0.3
press "AllActivityFrame/Charmer's pack/buy"
press ConfirmFrame/ok
# what comes along with the pack is told once its own things have been read
wait 2
tip RESULT_HAMMERS "Golden hammer" 1
ready "AllActivityFrame/Charmer's pack/buy"
press "AllActivityFrame/Charmer's pack/buy"
press ConfirmFrame/ok
wait 0.3
# of a pack the question says so, too, and the server; whoever could not pay for it is not even asked
press "AllActivityFrame/Charmer's pack/buy"
question "Spend 280 diamonds on Charmer's pack?#brYou have reached the limit for this pack."
press ConfirmFrame/ok
wait 0.3
tip RESULT_OFFER_LIMIT
server G2C_HERO_INFO {"changed": [{"name": "gold", "value": "0"}]}
grey "AllActivityFrame/Charmer's pack/buy"
press "AllActivityFrame/Charmer's pack/buy"
tip RESULT_OFFER_LIMIT
hidden PayFrame
server G2C_HERO_INFO {"changed": [{"name": "gold", "value": "5000"}]}
press AllActivityFrame/return
wait 0.8
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/blackMarket_btn
wait 1
press "BlackMarketFrame/Diver's charm/item_buy"
press ConfirmFrame/ok
wait 0.3
grey "BlackMarketFrame/Diver's charm/item_buy"
press "BlackMarketFrame/Diver's charm/item_buy"
tip BLACK_MARKET_CONTENT5
ready "BlackMarketFrame/Moon nectar/item_buy"
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "5999"}]}
grey "BlackMarketFrame/Moon nectar/item_buy"
press BlackMarketFrame/return
wait 0.8
press DealFrame/buy_btn
wait 1
ready "GoodBuyFrame/Soul of a wolf/item_buy"
server G2C_ITEM_TRADE_LIMIT {"bought": [{"entry": 51001, "count": 99}]}
wait 0.3
grey "GoodBuyFrame/Soul of a wolf/item_buy"
press "GoodBuyFrame/Soul of a wolf/item_buy"
tip ITEM_BUY_ALL_YOURSELF
