# A server forgets an answer. Half a minute later the player may order the same once more.
passed 1060
game
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/buy_btn
wait 1
slow 1000
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 51001, "count": 1}
slow 0
wait 20
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent nothing
tip OPERATION_TOO_BUSY_TRY_LATER
wait 12
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 51001, "count": 1}
wait 0.5
text "GoodBuyFrame/Soul of a wolf/today" JINTIANGOUMAI 9
