# The trade market: every kind of goods is bought and sold, one by one and many at once, and each refusal has its reason.
passed 1060
game
press MainMenuFrame/shop_btn
wait 0.5

# souls, material and goods are bought
press DealFrame/buy_btn
wait 1
press "GoodBuyFrame/Soul of a wolf/item_buy"
wait 0.3
press DealItemFrame/next_btn
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 51001, "count": 2}
wait 0.3
text GoodBuyFrame/purses/store_cash "244000"
text "GoodBuyFrame/Soul of a wolf/buy_number_" "In stock:48/50"
text "GoodBuyFrame/Soul of a wolf/today" JINTIANGOUMAI 8
press GoodBuyFrame/menu2
wait 1
press "GoodBuyFrame/Moon silver/item_buy"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 60002, "count": 1}
wait 0.5
press "GoodBuyFrame/Comet ore/item_buy"
wait 0.3
type DealItemFrame/choose_num "100"
type DealItemFrame/choose_num "1"
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 60013, "count": 1}
# a second tap finds no dialog, and no row that opens the next one
tap 320 560
hidden DealItemFrame
wait 0.3
press GoodBuyFrame/menu3
wait 1
# news on its way does not halt a list that is still running on
swipe 300 500 300 440
server G2C_ITEM_TRADE_LIMIT {}
wait 1
hidden GoodBuyFrame/page6/row1
press "GoodBuyFrame/Letter of a new name/item_buy"
wait 0.3
press DealItemFrame/sure_btn
wait 0.3
press "GoodBuyFrame/Letter of a new name/item_buy"
tip ITEM_BUY_ALL_YOURSELF
drag "GoodBuyFrame/Triple potion" "GoodBuyFrame/Letter of a new name"
wait 1
swipe 300 600 300 520
wait 1
press "GoodBuyFrame/Bat charm/item_buy"
wait 0.3
press DealItemFrame/sure_btn
wait 0.3
press "GoodBuyFrame/Bat charm/item_buy"
tip ITEM_BUY_ALL
hidden DealItemFrame
press GoodBuyFrame/return
wait 0.5
shown DealFrame

# so are threads; the way that leads there knows the colour
press DealFrame/return
wait 0.5
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu4
wait 1
press "ItemBeiBaoFrame/Moon thread/bg_label"
press ItemHintFrame/action1
wait 0.5
press "FunTipsFrame/Market/go_btn"
wait 1
press "GoodBuyFrame/Moon thread"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_SALE {"id": 60024, "count": 1}
wait 0.3
server G2C_ITEM_TRADE_LIST {"first_type": 2, "rows": [{"entryId": 60024, "buy_price": {"amount": 9}, "buy_max": 9}]}
press "GoodBuyFrame/Moon thread"
wait 0.3
press DealItemFrame/sure_btn_refusal
tip ITEM_BUY_ALL
press DealItemFrame/return
wait 0.5
press GoodBuyFrame/return
wait 1
press ItemBeiBaoFrame/return
wait 0.5

# of gear of one kind the weakest comes first
server G2C_ITEMS {"changed": [{"id": 990001, "entry": 3001, "equip_score": 500}, {"id": 990002, "entry": 3001, "equip_score": 90}]}
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/sell_btn
wait 1
text GoodSellFrame/page7/row3/score "Score:90"
text GoodSellFrame/page7/row4/score "Score:324"
text GoodSellFrame/page7/row5/score "Score:500"
server G2C_ITEM_TRADE_LIST {"first_type": 7, "rows": [{"entryId": 3001, "sell_price": {"amount": 9}, "sell_count": 9, "sell_max": 9}]}
press GoodSellFrame/page7/row1/item_sell_
wait 0.3
press DealItemFrame/sure_btn_refusal
tip ITEM_SELL_ENOUGH
press DealItemFrame/return
wait 0.5
# one stack is sold
press GoodSellFrame/menu2
wait 1
press "GoodSellFrame/Emerald/item_sell_"
wait 0.3
press DealItemFrame/up_btn
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_BUY {"itemType": 3}
wait 0.3
text "GoodSellFrame/Emerald/item_count" "x1"
text "GoodSellFrame/Emerald/buy_number_" "Bought today:7/20"
press GoodSellFrame/return
wait 0.5
press DealFrame/return
wait 0.5

# or straight from the tip of an item, also of a kind that has no tab otherwise
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu3
wait 1
press ItemBeiBaoFrame/plain_wnd4/row1/bg_label
press ItemHintFrame/action3
wait 1
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_BUY {"itemType": 4}
wait 0.5
ready "GoodSellFrame/Soul of a wolf/item_sell_"
grey "GoodSellFrame/Soul of a serpent/item_sell_"
server G2C_ITEM_TRADE_LIMIT {"sold": [{"entry": 51001, "count": 50}]}
grey "GoodSellFrame/Soul of a wolf/item_sell_"
press "GoodSellFrame/Soul of a wolf/item_sell_"
tip ITEM_SELL_ENOUGH_YOURSELF
server G2C_ITEM_TRADE_LIST {"first_type": 4, "rows": [{"entryId": 51001, "sell_price": {"amount": 9}, "sell_count": 9, "sell_max": 9}]}
grey "GoodSellFrame/Soul of a wolf/item_sell_"
press "GoodSellFrame/Soul of a wolf/item_sell_"
tip ITEM_SELL_ENOUGH
press GoodSellFrame/return
wait 0.5
press ItemBeiBaoFrame/menu4
wait 1
press "ItemBeiBaoFrame/Sun thread/bg_label"
press ItemHintFrame/action2
wait 1
press DealItemFrame/sure_btn
sent C2G_ITEM_TRADE_BUY {"itemType": 2}
