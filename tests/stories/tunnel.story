# In a tunnel of twenty seconds the player taps again and again. Each thing is bought once.
passed 1060
game
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/buy_btn
wait 1
slow 10
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 51001, "count": 1}
wait 1
press "GoodBuyFrame/Soul of a serpent/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 51002, "count": 1}
wait 12
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent nothing
tip OPERATION_TOO_BUSY_TRY_LATER
wait 10
text "GoodBuyFrame/Soul of a wolf/today" JINTIANGOUMAI 9
slow 0
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 51001, "count": 1}
wait 0.5

# on a narrow line the answer comes bit by bit, and he has bought nothing until he sees all of it
narrow 200
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 51001, "count": 1}
wait 1
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent nothing
tip OPERATION_TOO_BUSY_TRY_LATER
wait 10
text "GoodBuyFrame/Soul of a wolf/today" JINTIANGOUMAI 7
