# The server answers late, and the player cannot wait: what he has ordered is not ordered again.
passed 1060
game
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/buy_btn
wait 1
slow 0.8
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 51001, "count": 1}
wait 0.5
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent nothing
tip OPERATION_TOO_BUSY_TRY_LATER
# another number is another wish
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/next_btn
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 51001, "count": 2}
wait 2
text "GoodBuyFrame/Soul of a wolf/today" JINTIANGOUMAI 7
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 51001, "count": 1}
