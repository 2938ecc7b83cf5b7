# The market's hall buys nothing before a stage is cleared. From the bag one sells from the first evening on.
hero level 10
game
press MainMenuFrame/shop_btn
wait 0.5
grey DealFrame/sell_btn
press DealFrame/sell_btn_tips
tip OPEN_DEAL_SELL_TIPS
press DealFrame/return
wait 0.5
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/btn_jiaoyisuo
wait 1
shown GoodSellFrame
press "GoodSellFrame/Aurora Armour/item_sell_"
wait 0.4
press DealItemFrame/sure_btn
question SELL_RISEN_ONE
press ConfirmFrame/ok
sent C2G_ITEM_TRADE_BUY {"itemType": 7}
wait 0.3
hidden "GoodSellFrame/Aurora Armour"
